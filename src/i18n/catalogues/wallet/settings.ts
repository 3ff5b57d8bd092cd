import type { Section } from '../section';

export const settings = {
  'vaycoin.title': [
    'Vay-Coin Options',
    'Options Vay-Coin',
    'Vay-Coin-Optionen',
    'Opzioni Vay-Coin',
    'Opciones Vay-Coin',
  ],
  'vaycoin.invoiceBuy': [
    'Purchase invoices',
    "Factures d'achat",
    'Rechnungen für Käufe',
    'Fatture di acquisto',
    'Facturas de compra',
  ],
  'vaycoin.invoiceDonation': [
    'Donation invoices',
    'Factures de dons',
    'Rechnungen für Spenden',
    'Fatture delle donazioni',
    'Facturas de donaciones',
  ],
  'vaycoin.subscriptionInfo': [
    'Your subscription',
    'Ton abonnement',
    'Dein Abo',
    'Il tuo abbonamento',
    'Tu suscripcion',
  ],
  'vaycoin.importantInfo': [
    'Important information',
    'Informations importantes',
    'Wichtige Informationen',
    'Informazioni importanti',
    'Informacion importante',
  ],
  'cashback.title': [
    'Cashback Options',
    'Options Cashback',
    'Cashback-Optionen',
    'Opzioni Cashback',
    'Opciones Cashback',
  ],
  'cashback.payout': [
    'Payout method',
    'Mode de versement',
    'Auszahlungsart',
    'Metodo di accredito',
    'Metodo de pago',
  ],
  'cashback.referrals': [
    'Your referrals',
    'Tes filleuls',
    'Deine Empfehlungen',
    'I tuoi referral',
    'Tus referidos',
  ],
  'cashback.sharing': [
    'Share your link',
    'Partager ton lien',
    'Link teilen',
    'Condividi il tuo link',
    'Compartir tu enlace',
  ],
} satisfies Section;
