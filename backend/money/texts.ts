import type { Texts } from '../../src/i18n/catalogues/section.ts';

export const WALLET_CLOSED: Texts = [
  'Your Vay-Coins rest until you have a Premium or Creator Pro plan.',
  "Tes Vay-Coins restent en attente jusqu'à ce que tu aies un forfait Premium ou Creator Pro.",
  'Deine Vay-Coins ruhen, bis du einen Premium- oder Creator-Pro-Tarif hast.',
  'I tuoi Vay-Coin restano fermi finché non hai un piano Premium o Creator Pro.',
  'Tus Vay-Coins quedan en espera hasta que tengas un plan Premium o Creator Pro.',
];

/** The page on which something is paid. */
export const CHECKOUT = {
  price: ['Price', 'Prix', 'Preis', 'Prezzo', 'Precio'],
  fees: ['Payment fees', 'Frais de paiement', 'Gebühren', 'Commissioni', 'Comisiones'],
  total: ['Total', 'Total', 'Gesamt', 'Totale', 'Total'],
  test: [
    'This is a test payment: no real money moves.',
    "Ceci est un paiement de test : aucun argent réel n'est débité.",
    'Das ist eine Testzahlung: Es fließt kein echtes Geld.',
    'Questo è un pagamento di prova: non si muove denaro vero.',
    'Este es un pago de prueba: no se mueve dinero real.',
  ],
  failed: [
    'The payment did not go through. If money was taken after all, your purchase arrives by itself.',
    "Le paiement n'a pas abouti. Si un montant a tout de même été débité, ton achat arrivera tout seul.",
    'Die Zahlung hat nicht geklappt. Falls doch Geld abgebucht wurde, kommt dein Kauf von selbst an.',
    'Il pagamento non è riuscito. Se il denaro è stato comunque prelevato, il tuo acquisto arriverà da solo.',
    'El pago no se ha completado. Si aun así se ha cobrado, tu compra llegará sola.',
  ],
} satisfies Record<string, Texts>;

/** The buttons of the stand-in for the payment service. */
export const TEST_BUTTONS = {
  pay: ['Pay now', 'Payer', 'Jetzt bezahlen', 'Paga ora', 'Pagar ahora'],
  cancel: ['Cancel', 'Annuler', 'Abbrechen', 'Annulla', 'Cancelar'],
  decline: [
    'Try a declined payment',
    'Essayer un paiement refusé',
    'Abgelehnte Zahlung ausprobieren',
    'Prova un pagamento rifiutato',
    'Probar un pago rechazado',
  ],
  silence: [
    'Try a payment without an answer',
    'Essayer un paiement sans réponse',
    'Zahlung ohne Antwort ausprobieren',
    'Prova un pagamento senza risposta',
    'Probar un pago sin respuesta',
  ],
} satisfies Record<string, Texts>;

export const PAYMENT_TROUBLE = {
  silent: [
    'The payment service does not answer. Please try again in a moment.',
    'Le service de paiement ne répond pas. Réessaie dans un instant.',
    'Der Zahlungsdienst antwortet nicht. Versuche es gleich noch einmal.',
    'Il servizio di pagamento non risponde. Riprova tra un momento.',
    'El servicio de pago no responde. Inténtalo de nuevo en un momento.',
  ],
  declined: [
    'The payment was declined. Nothing was charged.',
    "Le paiement a été refusé. Rien n'a été débité.",
    'Die Zahlung wurde abgelehnt. Es wurde nichts abgebucht.',
    'Il pagamento è stato rifiutato. Non ti è stato addebitato nulla.',
    'El pago fue rechazado. No se te ha cobrado nada.',
  ],
  waiting: [
    'The payment is not confirmed yet. Your purchase arrives as soon as it is.',
    "Le paiement n'est pas encore confirmé. Ton achat arrivera dès qu'il le sera.",
    'Die Zahlung ist noch nicht bestätigt. Dein Kauf kommt an, sobald sie es ist.',
    'Il pagamento non è ancora confermato. Il tuo acquisto arriverà appena lo sarà.',
    'El pago aún no está confirmado. Tu compra llegará en cuanto lo esté.',
  ],
  unknown: [
    'This payment does not exist.',
    "Ce paiement n'existe pas.",
    'Diese Zahlung gibt es nicht.',
    'Questo pagamento non esiste.',
    'Este pago no existe.',
  ],
} satisfies Record<string, Texts>;

export const PACK_TITLE: Texts = [
  '{name}: {coins} Vay-Coins',
  '{name} : {coins} Vay-Coins',
  '{name}: {coins} Vay-Coins',
  '{name}: {coins} Vay-Coin',
  '{name}: {coins} Vay-Coins',
];

export const PACK_LOCKED: Texts = [
  'This pack is not part of your plan.',
  'Ce pack ne fait pas partie de ton forfait.',
  'Dieses Paket gehört nicht zu deinem Tarif.',
  'Questo pacchetto non fa parte del tuo piano.',
  'Este paquete no forma parte de tu plan.',
];

export const PACK_DELIVERED: Texts = [
  'Your {name} pack is in your wallet.',
  'Ton pack {name} est dans ton portefeuille.',
  'Dein Paket {name} ist in deinem Wallet.',
  'Il tuo pacchetto {name} è nel portafoglio.',
  'Tu paquete {name} está en tu cartera.',
];

export const GIFT = {
  sent: [
    'Sent to {name}',
    'Envoyé à {name}',
    'Gesendet an {name}',
    'Inviati a {name}',
    'Enviado a {name}',
  ],
  received: [
    'Received from {name}',
    'Reçu de {name}',
    'Erhalten von {name}',
    'Ricevuti da {name}',
    'Recibido de {name}',
  ],
} satisfies Record<string, Texts>;

export const INVOICE = {
  title: [
    'Invoice {number}',
    'Facture {number}',
    'Rechnung {number}',
    'Fattura {number}',
    'Factura {number}',
  ],
  gift: [
    'Vay-Coin donation {number}',
    'Don de Vay-Coins {number}',
    'Vay-Coin-Spende {number}',
    'Donazione di Vay-Coin {number}',
    'Donación de Vay-Coins {number}',
  ],
  vat: [
    'VAT number: {number}',
    'Numéro de TVA : {number}',
    'USt-IdNr.: {number}',
    'Partita IVA: {number}',
    'Número de IVA: {number}',
  ],
  paid: [
    'Paid with PayPal, order {payment}.',
    'Payé avec PayPal, commande {payment}.',
    'Mit PayPal bezahlt, Bestellung {payment}.',
    'Pagato con PayPal, ordine {payment}.',
    'Pagado con PayPal, pedido {payment}.',
  ],
  from: ['From: {name}', 'De : {name}', 'Von: {name}', 'Da: {name}', 'De: {name}'],
  to: ['To: {name}', 'À : {name}', 'An: {name}', 'A: {name}', 'Para: {name}'],
  worth: ['Value', 'Valeur', 'Wert', 'Valore', 'Valor'],
} satisfies Record<string, Texts>;

export const PLAN_TITLE: Texts = [
  'Vaylo {name}, 30 days',
  'Vaylo {name}, 30 jours',
  'Vaylo {name}, 30 Tage',
  'Vaylo {name}, 30 giorni',
  'Vaylo {name}, 30 días',
];

export const PLAN_HELD: Texts = [
  'You already have the {name} plan.',
  'Tu as déjà le forfait {name}.',
  'Du hast den Tarif {name} bereits.',
  'Hai già il piano {name}.',
  'Ya tienes el plan {name}.',
];

export const PLAN_STARTED: Texts = [
  'Your {name} plan has started.',
  'Ton forfait {name} a commencé.',
  'Dein Tarif {name} läuft.',
  'Il tuo piano {name} è attivo.',
  'Tu plan {name} está activo.',
];
