import type { Section } from '../section';

export const accessDenied = {
  teamRequired: [
    'To use the wallet, you need the Team subscription.',
    "Pour utiliser le portefeuille, il te faut l'abonnement Team.",
    'Für das Wallet brauchst du das Team-Abo.',
    "Per usare il portafoglio devi avere l'abbonamento Team.",
    'Para usar la cartera, necesitas la suscripción Team.',
  ],
  readOnlyBalance: [
    'Your Vay-Coin balance (read only)',
    'Ton solde Vay-Coin (lecture seule)',
    'Dein Vay-Coin-Guthaben (nur Ansicht)',
    'Il tuo saldo Vay-Coin (sola lettura)',
    'Tu saldo de Vay-Coins (solo lectura)',
  ],
} satisfies Section;
