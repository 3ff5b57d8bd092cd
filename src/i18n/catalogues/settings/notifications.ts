import type { Section } from '../section';

export const notifications = {
  title: ['Notifications', 'Notifications', 'Benachrichtigungen', 'Notifiche', 'Notificaciones'],
  push: [
    'Push notifications',
    'Notifications push',
    'Push-Benachrichtigungen',
    'Notifiche push',
    'Notificaciones push',
  ],
  email: [
    'Email notifications',
    'Notifications par e-mail',
    'E-Mail-Benachrichtigungen',
    'Notifiche via e-mail',
    'Notificaciones por email',
  ],
} satisfies Section;
