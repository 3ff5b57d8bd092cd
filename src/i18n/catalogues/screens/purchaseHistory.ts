import type { Section } from '../section';

export const purchaseHistory = {
  headerTitle: [
    'Purchase history',
    'Historique des achats',
    'Kaufverlauf',
    'Cronologia acquisti',
    'Historial de compras',
  ],
  empty: [
    'No purchases yet',
    "Aucun achat pour l'instant",
    'Noch keine Käufe',
    'Ancora nessun acquisto',
    'Aun no hay compras',
  ],
  emptyDesc: [
    'Your Vay-Coin purchases will appear here',
    'Tes achats de Vay-Coins apparaîtront ici',
    'Deine Vay-Coin-Käufe erscheinen hier',
    'I tuoi acquisti di Vay-Coin appariranno qui',
    'Tus compras de Vay-Coins apareceran aqui',
  ],
  amount: ['Amount paid', 'Montant payé', 'Gezahlter Betrag', 'Importo pagato', 'Monto pagado'],
  tokens: ['Vay-Coins', 'Vay-Coins', 'Vay-Coins', 'Vay-Coin', 'Vay-Coins'],
  date: ['Date', 'Date', 'Datum', 'Data', 'Fecha'],
  completed: ['Completed', 'Terminé', 'Abgeschlossen', 'Completato', 'Completado'],
  pending: ['Pending', 'En attente', 'Ausstehend', 'In attesa', 'Pendiente'],
  failed: ['Failed', 'Échoué', 'Fehlgeschlagen', 'Non riuscito', 'Fallido'],
  loading: [
    'Loading purchases...',
    'Chargement des achats...',
    'Käufe werden geladen...',
    'Caricamento acquisti...',
    'Cargando compras...',
  ],
  error: [
    'Failed to load purchase history',
    "Impossible de charger l'historique des achats",
    'Kaufverlauf konnte nicht geladen werden',
    'Impossibile caricare la cronologia acquisti',
    'No se pudo cargar el historial de compras',
  ],
  retry: ['Retry', 'Réessayer', 'Erneut versuchen', 'Riprova', 'Reintentar'],
} satisfies Section;
