import { z } from 'zod';
import type { Auth } from '../../src/server/contracts/auth.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { hashSecret } from '../core/secrets.ts';
import { isPin, isWeakPin } from './rules.ts';
import { startSession } from './signIn.ts';
import { endStep, findStep } from './stepsInProgress.ts';

export const ApiAuthCreatePin: Answers<Auth['/auth/ApiAuthCreatePin.php']> = {
  POST: {
    guests: true,
    input: { temp_token: z.string(), user_id: id, pin: z.string(), confirm_pin: z.string() },
    run: async (call) => {
      const { input, services } = call;
      const step = findStep(services, input, 'create_pin');
      if (!isPin(input.pin)) throw new Refusal({ error: 'invalid_pin_format' });
      if (isWeakPin(input.pin)) throw new Refusal({ error: 'pin_too_weak' });
      if (input.pin !== input.confirm_pin) throw new Refusal({ error: 'pin_mismatch' });
      const hash = await hashSecret(input.pin);
      endStep(services, step);
      services.store.run('UPDATE users SET pin_hash = :hash WHERE id = :id', {
        id: step.userId,
        hash,
      });
      return startSession(call, step.userId);
    },
  },
};
