import type { Section } from '../section';

export const userProfile = {
  information: ['Information', 'Informations', 'Infos', 'Informazioni', 'Informacion'],
  noPosts: [
    'No posts yet',
    'Pas encore de publications',
    'Noch keine Beiträge',
    'Ancora nessun post',
    'Aun no hay publicaciones',
  ],
  memberSince: ['Member since', 'Membre depuis', 'Mitglied seit', 'Membro dal', 'Miembro desde'],
  follow: ['Follow', 'Suivre', 'Folgen', 'Segui', 'Seguir'],
  unfollow: ['Unfollow', 'Ne plus suivre', 'Entfolgen', 'Non seguire più', 'Dejar de seguir'],
  followers: ['Followers', 'Abonnés', 'Follower', 'Follower', 'Seguidores'],
  following: ['Following', 'Suivis', 'Gefolgt', 'Seguiti', 'Siguiendo'],
  message: ['Message', 'Message', 'Nachricht', 'Messaggio', 'Mensaje'],
  preferences: ['Preferences', 'Préférences', 'Vorlieben', 'Preferenze', 'Preferencias'],
} satisfies Section;
