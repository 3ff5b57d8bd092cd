import type { Section } from '../section';

export const accessDenied = {
  teamRequired: [
    'To use the wallet, you need a Team subscription: Premium or Creator Pro.',
    'Pour utiliser le portefeuille, il te faut un abonnement Team : Premium ou Creator Pro.',
    'Für das Wallet brauchst du ein Team-Abo: Premium oder Creator Pro.',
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
