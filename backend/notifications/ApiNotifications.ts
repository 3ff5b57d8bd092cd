import type { Notifications } from '../../src/server/contracts/notifications.ts';
import type { Answers } from '../core/script.ts';

export const ApiNotifications: Answers<Notifications> = {
  // Opening the list marks all as seen: the bell then has nothing left to announce.
  unread_count: {
    input: {},
    run: ({ caller, services }) => ({
      count: services.store.count(
        'notifications WHERE user_id = :userId AND is_seen = 0 AND is_read = 0',
        { userId: caller.userId },
      ),
    }),
  },
};
