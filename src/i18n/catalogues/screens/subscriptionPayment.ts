import type { Section } from '../section';

export const subscriptionPayment = {
  errVatFormat: [
    'Invalid VAT number (country prefix required, e.g. IT…)',
    'Numéro de TVA non valide (préfixe du pays requis, ex. : IT…)',
    'Ungültige USt-IdNr. (Länderkürzel erforderlich, z. B. IT…)',
    'Partita IVA non valida (serve il prefisso del Paese, es. IT…)',
    'Número de IVA no válido (se requiere el prefijo del país, p. ej. IT…)',
  ],
  errVatInvalid: [
    'VAT number not valid (VIES).',
    'Numéro de TVA non valide (VIES).',
    'USt-IdNr. nicht gültig (VIES).',
    'Partita IVA non valida (VIES).',
    'Número de IVA no válido (VIES).',
  ],
  errVies: [
    'VIES service unavailable, please try again.',
    'Service VIES indisponible, réessaie.',
    'VIES-Dienst nicht erreichbar. Versuche es erneut.',
    'Servizio VIES non disponibile, riprova.',
    'Servicio VIES no disponible, inténtalo de nuevo.',
  ],
  errGeneric: [
    'An error occurred.',
    'Une erreur est survenue.',
    'Ein Fehler ist aufgetreten.',
    'Si è verificato un errore.',
    'Se ha producido un error.',
  ],
  errConfig: [
    'PayPal not configured',
    "PayPal n'est pas configuré",
    'PayPal ist nicht eingerichtet',
    'PayPal non è configurato',
    'PayPal no está configurado',
  ],
  title: ['Subscription', 'Abonnement', 'Abo', 'Abbonamento', 'Suscripción'],
  buyerQuestion: [
    'Who is this subscription for?',
    'Pour qui est cet abonnement ?',
    'Für wen ist dieses Abo?',
    'Per chi è questo abbonamento?',
    '¿Para quién es esta suscripción?',
  ],
  buyerPrivate: ['Individual', 'Particulier', 'Privatperson', 'Privato', 'Particular'],
  buyerCompany: [
    'Business (VAT)',
    'Entreprise (TVA)',
    'Unternehmen (MwSt.)',
    'Azienda (P. IVA)',
    'Empresa (IVA)',
  ],
  vatNumber: ['VAT number', 'Numéro de TVA', 'USt-IdNr.', 'Partita IVA', 'Número de IVA'],
  continue: ['Continue', 'Continuer', 'Weiter', 'Continua', 'Continuar'],
  success: [
    'Subscription activated!',
    'Abonnement activé !',
    'Abo aktiviert!',
    'Abbonamento attivato!',
    '¡Suscripción activada!',
  ],
} satisfies Section;
