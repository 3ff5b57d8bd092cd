import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { Language } from './rules.ts';

const ORDER: Language[] = ['en', 'fr', 'de', 'it', 'es'];

export const inLanguage = (
  texts: Texts,
  language: Language,
  values: Record<string, string | number> = {},
) => texts[ORDER.indexOf(language)]?.replace(/\{(\w+)\}/g, (_, name) => String(values[name])) ?? '';

export type CodePurpose = 'sign_in' | 'reset_password' | 'reset_pin';

const SUBJECTS: Record<CodePurpose, Texts> = {
  sign_in: [
    '{code} is your Vaylo code',
    '{code} est ton code Vaylo',
    '{code} ist dein Vaylo-Code',
    '{code} è il tuo codice Vaylo',
    '{code} es tu código de Vaylo',
  ],
  reset_password: [
    'Choose a new Vaylo password',
    'Choisis un nouveau mot de passe Vaylo',
    'Wähle ein neues Vaylo-Passwort',
    'Scegli una nuova password Vaylo',
    'Elige una nueva contraseña de Vaylo',
  ],
  reset_pin: [
    'Choose a new Vaylo PIN',
    'Choisis un nouveau code PIN Vaylo',
    'Wähle eine neue Vaylo-PIN',
    'Scegli un nuovo PIN Vaylo',
    'Elige un nuevo PIN de Vaylo',
  ],
};

const MAIL: Texts = [
  'Hello {name},\n\nhere is your code. It is valid for {minutes} minutes.\n\n{code}\n\nIf you did not ask for it, you can ignore this e-mail. Never give the code to anyone.',
  "Bonjour {name},\n\nvoici ton code. Il est valable {minutes} minutes.\n\n{code}\n\nSi tu ne l'as pas demandé, ignore cet e-mail. Ne donne ce code à personne.",
  'Hallo {name},\n\nhier ist dein Code. Er gilt {minutes} Minuten.\n\n{code}\n\nWenn du ihn nicht angefordert hast, kannst du diese E-Mail ignorieren. Gib den Code niemandem weiter.',
  "Ciao {name},\n\necco il tuo codice. È valido per {minutes} minuti.\n\n{code}\n\nSe non l'hai richiesto, ignora questa e-mail. Non dare il codice a nessuno.",
  'Hola, {name}:\n\nEste es tu código. Es válido durante {minutes} minutos.\n\n{code}\n\nSi no lo has solicitado, ignora este correo. No compartas el código con nadie.',
];

export const codeMail = (
  purpose: CodePurpose,
  language: Language,
  values: { name: string; code: string; minutes: number },
) => ({
  subject: inLanguage(SUBJECTS[purpose], language, values),
  text: inLanguage(MAIL, language, values),
});

/** Refusals for which the Google button has no text of its own: it shows the message instead. */
const REFUSALS = {
  account_banned: [
    'Account suspended for {remaining_days} more day(s)',
    'Compte suspendu pour encore {remaining_days} jour(s)',
    'Konto noch für {remaining_days} Tag(e) gesperrt',
    'Account sospeso per altri {remaining_days} giorno/i',
    'Cuenta suspendida por {remaining_days} día(s) más',
  ],
  account_permanently_banned: [
    'Account permanently banned',
    'Compte définitivement banni',
    'Konto dauerhaft gesperrt',
    'Account bannato definitivamente',
    'Cuenta bloqueada de forma permanente',
  ],
  pin_locked: [
    'PIN locked for {lockout_minutes} minutes',
    'Code PIN bloqué pendant {lockout_minutes} minutes',
    'PIN für {lockout_minutes} Minuten gesperrt',
    'PIN bloccato per {lockout_minutes} minuti',
    'PIN bloqueado durante {lockout_minutes} minutos',
  ],
  too_many_attempts: [
    'Too many attempts. Please try again later.',
    'Trop de tentatives. Réessaie plus tard.',
    'Zu viele Versuche. Bitte versuche es später erneut.',
    'Troppi tentativi. Riprova più tardi.',
    'Demasiados intentos. Inténtalo más tarde.',
  ],
  session_expired: [
    'Session expired. Please try again.',
    'Session expirée. Réessaie.',
    'Sitzung abgelaufen. Bitte versuche es erneut.',
    'Sessione scaduta. Riprova.',
    'Sesión caducada. Inténtalo de nuevo.',
  ],
} satisfies Record<string, Texts>;

export const refusalText = (
  error: keyof typeof REFUSALS,
  language: Language,
  values: Record<string, number> = {},
) => inLanguage(REFUSALS[error], language, values);
