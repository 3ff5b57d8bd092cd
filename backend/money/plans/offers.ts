import type { Texts } from '../../../src/i18n/catalogues/section.ts';
import type { SubscriptionPlan } from '../../../src/server/contracts/payments.ts';
import type { Language } from '../../auth/rules.ts';
import { inLanguage } from '../../auth/texts.ts';
import { euros } from '../euros.ts';
import { PLANS, type Plan } from '../plans.ts';

type Offer = {
  label: Texts;
  tagline: Texts;
  features: Texts[];
  footerNote?: Texts;
  ribbon?: Texts;
};

const MONTH: Texts = ['/ month', '/ mois', '/ Monat', '/ mese', '/ mes'];

const ENDS: Texts = [
  'Paid for 30 days. It ends by itself.',
  "Payé pour 30 jours. Il s'arrête tout seul.",
  'Für 30 Tage bezahlt. Endet von selbst.',
  'Pagato per 30 giorni. Termina da solo.',
  'Pagado por 30 días. Termina solo.',
];

const ON_REQUEST: Texts = [
  'On request',
  'Sur demande',
  'Auf Anfrage',
  'Su richiesta',
  'A consultar',
];

const REALS: Texts = [
  '{reals} Reals a week',
  '{reals} Reals par semaine',
  '{reals} Reals pro Woche',
  '{reals} Real a settimana',
  '{reals} Reals a la semana',
];

const WALLET: Texts = [
  'Vay-Coin wallet and gifts',
  'Portefeuille Vay-Coin et cadeaux',
  'Vay-Coin-Wallet und Geschenke',
  'Portafoglio Vay-Coin e regali',
  'Cartera de Vay-Coins y regalos',
];

const OFFERS: Record<Plan['key'], Offer> = {
  free: {
    label: ['For everybody', 'Pour tout le monde', 'Für alle', 'Per tutti', 'Para todos'],
    tagline: [
      'Chat, call and look around.',
      'Discute, appelle et découvre.',
      'Chatten, anrufen, umsehen.',
      'Chatta, chiama e guardati intorno.',
      'Chatea, llama y explora.',
    ],
    features: [
      REALS,
      [
        'Watch every live',
        'Tous les lives à regarder',
        'Alle Lives ansehen',
        'Guarda tutte le live',
        'Mira todos los directos',
      ],
    ],
  },
  starter: {
    label: ['To get going', 'Pour se lancer', 'Für den Anfang', 'Per iniziare', 'Para empezar'],
    tagline: [
      'Send quotes and keep every euro.',
      'Envoie des devis et garde chaque euro.',
      'Angebote senden und jeden Euro behalten.',
      'Invia preventivi e tieni ogni euro.',
      'Envía presupuestos y quédate con cada euro.',
    ],
    features: [
      REALS,
      ['Go live', 'Passe en live', 'Live gehen', 'Vai in live', 'Emite en directo'],
      [
        'Quotes with 0% commission',
        'Devis avec 0 % de commission',
        'Angebote mit 0 % Provision',
        'Preventivi con lo 0% di commissioni',
        'Presupuestos con 0 % de comisión',
      ],
      [
        'AI agents for your CV and letters',
        'Agents IA pour ton CV et tes lettres',
        'KI-Agenten für Lebenslauf und Anschreiben',
        'Agenti IA per CV e lettere',
        'Agentes de IA para tu CV y tus cartas',
      ],
    ],
    footerNote: ENDS,
  },
  // Some texts of the wallet call the plans that open it "Team".
  premium: {
    label: [
      'Team · For people who go live',
      'Team · Pour celles et ceux qui font des lives',
      'Team · Für alle, die live gehen',
      'Team · Per chi va in live',
      'Team · Para quienes emiten en directo',
    ],
    tagline: [
      'Everything in Starter, and a wallet.',
      'Tout Starter, et un portefeuille.',
      'Alles aus Starter und ein Wallet.',
      'Tutto ciò che offre Starter, e un portafoglio.',
      'Todo lo de Starter y una cartera.',
    ],
    features: [
      WALLET,
      REALS,
      [
        '{guests} co-streamers on stage',
        '{guests} co-streamers sur scène',
        '{guests} Co-Streamer auf der Bühne',
        '{guests} co-streamer sul palco',
        '{guests} co-streamers en el escenario',
      ],
      [
        'Your own videos while a live pauses',
        'Tes propres vidéos pendant les pauses',
        'Eigene Videos in den Live-Pausen',
        'I tuoi video durante le pause',
        'Tus propios vídeos en las pausas',
      ],
    ],
    footerNote: ENDS,
    ribbon: ['Best value', 'Meilleur choix', 'Top-Wahl', 'Il più scelto', 'El más elegido'],
  },
  creator_pro: {
    label: [
      'Team · For full-time creators',
      'Team · Pour les créateurs à plein temps',
      'Team · Für Vollzeit-Creators',
      'Team · Per creator a tempo pieno',
      'Team · Para creadores a tiempo completo',
    ],
    tagline: [
      'Everything in Premium, with room to grow.',
      'Tout Premium, avec de la marge.',
      'Alles aus Premium, mit Luft nach oben.',
      'Tutto ciò che offre Premium, con spazio per crescere.',
      'Todo lo de Premium, con margen para crecer.',
    ],
    features: [
      [
        'Every Vay-Coin pack',
        'Tous les packs de Vay-Coins',
        'Alle Vay-Coin-Pakete',
        'Tutti i pacchetti di Vay-Coin',
        'Todos los packs de Vay-Coins',
      ],
      REALS,
      [
        '{guests} co-streamers on stage',
        '{guests} co-streamers sur scène',
        '{guests} Co-Streamer auf der Bühne',
        '{guests} co-streamer sul palco',
        '{guests} co-streamers en el escenario',
      ],
    ],
    footerNote: ENDS,
  },
  enterprise: {
    label: [
      'For companies',
      'Pour les entreprises',
      'Für Unternehmen',
      'Per le aziende',
      'Para empresas',
    ],
    tagline: [
      'One contract for your whole company.',
      'Un seul contrat pour toute ton entreprise.',
      'Ein Vertrag für dein ganzes Unternehmen.',
      'Un solo contratto per tutta la tua azienda.',
      'Un solo contrato para toda tu empresa.',
    ],
    features: [
      [
        'Creator Pro for every colleague',
        'Creator Pro pour toute l’équipe',
        'Creator Pro für alle im Team',
        'Creator Pro per ogni collega',
        'Creator Pro para cada compañero',
      ],
      ['One invoice', 'Une seule facture', 'Eine Rechnung', 'Una sola fattura', 'Una sola factura'],
    ],
  },
};

export const shownPlans = (language: Language): SubscriptionPlan[] =>
  PLANS.map(({ id, key, name, tier, price, limits }) => {
    const { label, tagline, features, footerNote, ribbon } = OFFERS[key];
    const say = (text: Texts) =>
      inLanguage(text, language, { reals: limits.realsPerWeek, guests: limits.coStreamers });
    const isEnterprise = key === 'enterprise';
    return {
      id,
      planKey: key,
      tierOrder: tier,
      name,
      label: say(label),
      price: isEnterprise ? say(ON_REQUEST) : euros(price, language),
      period: price ? say(MONTH) : '',
      tagline: say(tagline),
      features: features.map(say),
      footerNote: footerNote ? say(footerNote) : '',
      isPopular: !!ribbon,
      ribbon: ribbon ? say(ribbon) : '',
      isEnterprise,
      isFree: tier === 0,
    };
  });
