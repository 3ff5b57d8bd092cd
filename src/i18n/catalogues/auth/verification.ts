import type { Section } from '../section';

export const verification = {
  title: [
    'Email Verification',
    "Vérification de l'e-mail",
    'E-Mail bestätigen',
    "Verifica dell'e-mail",
    'Verificacion de Email',
  ],
  subtitle: [
    'A code was sent to',
    'Un code a été envoyé à',
    'Code gesendet an',
    'Abbiamo inviato un codice a',
    'Se envio un codigo a',
  ],
  verify: ['Validate', 'Valider', 'Bestätigen', 'Conferma', 'Validar'],
  resendIn: [
    'Resend in {{seconds}}s',
    'Renvoyer dans {{seconds}} s',
    'Erneut senden in {{seconds}} s',
    'Invia di nuovo tra {{seconds}} s',
    'Reenviar en {{seconds}}s',
  ],
  resendCode: [
    'Resend code',
    'Renvoyer le code',
    'Code erneut senden',
    'Invia di nuovo',
    'Reenviar codigo',
  ],
  resendFailed: [
    'Unable to resend code.',
    'Impossible de renvoyer le code.',
    'Der Code konnte nicht erneut gesendet werden.',
    'Impossibile inviare di nuovo il codice.',
    'No se pudo reenviar el codigo.',
  ],
  'errors.invalid_code': [
    'Incorrect code. Please try again.',
    'Code incorrect. Réessaie.',
    'Falscher Code. Versuche es erneut.',
    'Codice errato. Riprova.',
    'Codigo incorrecto. Intenta de nuevo.',
  ],
  'errors.code_expired': [
    'Code expired. Request a new code.',
    'Code expiré. Demandes-en un nouveau.',
    'Code abgelaufen. Fordere einen neuen an.',
    'Codice scaduto. Richiedine uno nuovo.',
    'Codigo expirado. Solicita un nuevo codigo.',
  ],
} satisfies Section;
