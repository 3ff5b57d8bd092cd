import { forUser, type Script } from '../core/script.ts';

export const ApiNotifications: Script = {
  // Opening the list marks all as seen: the bell then has nothing left to announce.
  unread_count: forUser({}, ({ caller, services }) => ({
    success: true,
    ...services.store.get<{ count: number }>(
      `SELECT count(*) AS count FROM notifications
       WHERE user_id = :userId AND is_seen = 0 AND is_read = 0`,
      { userId: caller.userId },
    ),
  })),
};
