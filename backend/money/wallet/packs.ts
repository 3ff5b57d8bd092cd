import type { Texts } from '../../../src/i18n/catalogues/section.ts';
import type { Services } from '../../core/services.ts';
import { toUnits, transfer } from '../ledger.ts';
import { sells } from '../orders.ts';

export type Pack = { id: number; name: string; coins: number; about: Texts };

/** One coin costs one euro. The app groups packs by their number: up to 4, up to 8, above. */
export const PACKS: readonly Pack[] = [
  {
    id: 1,
    name: 'Bronze',
    coins: 5,
    about: [
      'A first look around the shop.',
      'Un premier tour dans la boutique.',
      'Ein erster Blick in den Shop.',
      'Un primo giro nel negozio.',
      'Un primer vistazo a la tienda.',
    ],
  },
  {
    id: 2,
    name: 'Silver',
    coins: 10,
    about: [
      'A new face for tonight’s call.',
      "Un nouveau visage pour l'appel de ce soir.",
      'Ein neues Gesicht für den Anruf heute Abend.',
      'Un nuovo volto per la chiamata di stasera.',
      'Una cara nueva para la llamada de esta noche.',
    ],
  },
  {
    id: 3,
    name: 'Titanium',
    coins: 25,
    about: [
      'For every mask on your list.',
      'Pour tous les masques de ta liste.',
      'Für jede Maske auf deiner Liste.',
      'Per ogni maschera della tua lista.',
      'Para todas las máscaras de tu lista.',
    ],
  },
  {
    id: 7,
    name: 'Gold',
    coins: 50,
    about: [
      'A season of masks, themes and gifts.',
      'Une saison de masques, de thèmes et de cadeaux.',
      'Eine Saison voller Masken, Designs und Geschenke.',
      'Una stagione di maschere, temi e regali.',
      'Una temporada de máscaras, temas y regalos.',
    ],
  },
  {
    id: 8,
    name: 'Platinum',
    coins: 100,
    about: [
      'Give your favourite creators a good week.',
      'Offre une belle semaine à tes créateurs préférés.',
      'Schenk deinen Lieblings-Creators eine gute Woche.',
      'Regala una bella settimana ai tuoi creator preferiti.',
      'Regala una buena semana a tus creadores favoritos.',
    ],
  },
  {
    id: 9,
    name: 'Diamond',
    coins: 250,
    about: [
      'For hosts who hand out prizes.',
      'Pour les hôtes qui distribuent des prix.',
      'Für Gastgeber, die Preise verteilen.',
      'Per chi ospita e distribuisce premi.',
      'Para anfitriones que reparten premios.',
    ],
  },
  {
    id: 10,
    name: 'Infinity',
    coins: 1000,
    about: [
      'For studios and whole teams.',
      'Pour les studios et les équipes entières.',
      'Für Studios und ganze Teams.',
      'Per studi e squadre intere.',
      'Para estudios y equipos enteros.',
    ],
  },
];

export const findPack = (id: number) => PACKS.find((pack) => pack.id === id);

/** Euro cents. */
export const priceOf = ({ coins }: Pack) => coins * 100;

/** What the payment service keeps of each payment; the buyer sees it before paying. */
export const feesOn = (cents: number) => 35 + Math.ceil(cents * 0.034);

sells('pack', (services: Services, { id, item, user_id }) => {
  const pack = findPack(item);
  if (!pack) throw new Error(`Order ${id} is for pack ${item}, which doesn't exist`);
  const amount = toUnits(pack.coins);
  const about = pack.name;
  transfer(services, { from: 'vaylo', to: user_id, amount, kind: 'pack', reference: id, about });
});
