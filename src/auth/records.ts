import type { AuthRefusal, NewPinStep, NewSession, SecondStep } from '../server/contracts/auth.ts';

type Step = SecondStep & NewSession;

/** What the scripts under `/auth/` answer. Each step fills the fields that it needs. */
export type AuthReply = { success: boolean } & AuthRefusal &
  Partial<Omit<Step, 'next_step'>> & {
    next_step?: SecondStep['next_step'] | NewPinStep['next_step'];
  };
