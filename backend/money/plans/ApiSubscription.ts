import { z } from 'zod';
import type { Offers } from '../../../src/server/contracts/payments.ts';
import { language } from '../../auth/rules.ts';
import { inLanguage } from '../../auth/texts.ts';
import type { Answers } from '../../core/script.ts';
import { languageOf } from '../../profile/people.ts';
import { settleLost } from '../orders.ts';
import { planOf } from '../plans.ts';
import { PACKS, priceOf } from '../wallet/packs.ts';
import { shownPlans } from './offers.ts';

export const ApiSubscription: Answers<Offers> = {
  vay_coin_packs: {
    input: {},
    run: (call) => {
      const plan = planOf(call.services, call.caller.userId);
      return {
        packs: PACKS.filter(({ id }) => id <= plan.limits.coinPacks).map((pack) => ({
          id_abonnement: pack.id,
          nom: pack.name,
          montant: pack.coins,
          prix: priceOf(pack) / 100,
          description: inLanguage(pack.about, languageOf(call)),
        })),
        userSubscription: plan.id,
      };
    },
  },

  plans: {
    input: { lang: z.string() },
    run: async ({ input, caller, services }) => {
      await settleLost(services, caller.userId);
      return {
        plans: shownPlans(language.catch('fr').parse(input.lang)),
        currentPlanId: planOf(services, caller.userId).id,
      };
    },
  },
};
