import type { Section } from '../section';

export const invoices = {
  title: [
    'Vay-Coin Invoices',
    'Factures Vay-Coin',
    'Vay-Coin-Rechnungen',
    'Fatture Vay-Coin',
    'Facturas Vay-Coin',
  ],
  buyTab: ['Purchases', 'Achats', 'Käufe', 'Acquisto', 'Compra'],
  donationTab: ['Donations', 'Dons', 'Spenden', 'Donazione', 'Donacion'],
  sentTab: ['Sent', 'Envoyés', 'Gesendet', 'Inviate', 'Enviadas'],
  receivedTab: ['Received', 'Reçus', 'Erhalten', 'Ricevute', 'Recibidas'],
  loading: [
    'Loading invoices...',
    'Chargement des factures...',
    'Rechnungen werden geladen...',
    'Caricamento fatture...',
    'Cargando facturas...',
  ],
  emptyBuy: [
    'No purchase invoices yet',
    "Aucune facture d'achat pour l'instant",
    'Noch keine Rechnungen für Käufe',
    'Ancora nessuna fattura di acquisto',
    'Aun no hay facturas de compra',
  ],
  emptyDonationSent: [
    'No donations sent yet',
    "Aucun don envoyé pour l'instant",
    'Noch keine Spenden gesendet',
    'Ancora nessuna donazione inviata',
    'Aun no has enviado donaciones',
  ],
  emptyDonationReceived: [
    'No donations received yet',
    "Aucun don reçu pour l'instant",
    'Noch keine Spenden erhalten',
    'Ancora nessuna donazione ricevuta',
    'Aun no has recibido donaciones',
  ],
  pdfButton: ['PDF', 'PDF', 'PDF', 'PDF', 'PDF'],
  pdfTitle: ['Invoice', 'Facture', 'Rechnung', 'Fattura', 'Factura'],
} satisfies Section;
