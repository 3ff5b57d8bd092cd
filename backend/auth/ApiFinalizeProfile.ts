import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { changeProfile, personalData, personalFields } from '../profile/profiles.ts';
import { birthDateError } from './rules.ts';

const typed = z.string().max(200).default('');

/** The last entry of a list of choices stands for what the person typed beside it. */
const chosen = (choice: string, other: string, text: string) => (choice === other ? text : choice);

export const ApiFinalizeProfile: Answers<Auth['/auth/ApiFinalizeProfile.php']> = {
  POST: {
    incomplete: true,
    input: { ...personalFields, autre_pays: typed, autre_profession: typed, autre_type_rue: typed },
    run: ({ input, caller, services }) => {
      const { autre_pays, autre_profession, autre_type_rue, ...sent } = input;
      const data = personalData({
        ...sent,
        pays_utilisateur: chosen(sent.pays_utilisateur, 'AutrePays', autre_pays),
        profession_utilisateur: chosen(
          sent.profession_utilisateur,
          'AutreProfession',
          autre_profession,
        ),
        type_rue: chosen(sent.type_rue, 'Autre_type_rue', autre_type_rue),
      });
      if (Object.values(data).includes('')) throw new Refusal({ error: 'missing_fields' });
      // The screen tells a wrong date from other refusals only by an HTTP error.
      const error = birthDateError(sent.date_naissance_utilisateur, services.now());
      if (error) throw new Refusal({ error }, 400);
      services.store.transaction(() => {
        changeProfile(services, caller.userId, data);
        services.store.run('UPDATE users SET finalise_profile = 1 WHERE id = :id', {
          id: caller.userId,
        });
      });
    },
  },
};
