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
  allPosts: [
    'Show all posts',
    'Voir toutes les publications',
    'Alle Beiträge anzeigen',
    'Mostra tutti i post',
    'Ver todas las publicaciones',
  ],
  fewerPosts: [
    'Show fewer posts',
    'Voir moins de publications',
    'Weniger Beiträge anzeigen',
    'Mostra meno post',
    'Ver menos publicaciones',
  ],
  showInformation: [
    'Show information',
    'Voir les informations',
    'Infos anzeigen',
    'Mostra le informazioni',
    'Ver la informacion',
  ],
  noContent: [
    'No content available',
    'Aucun contenu disponible',
    'Kein Inhalt vorhanden',
    'Nessun contenuto disponibile',
    'No hay contenido disponible',
  ],
  memberSince: ['Member since', 'Membre depuis', 'Mitglied seit', 'Membro dal', 'Miembro desde'],
  follow: ['Follow', 'Suivre', 'Folgen', 'Segui', 'Seguir'],
  unfollow: ['Unfollow', 'Ne plus suivre', 'Entfolgen', 'Non seguire più', 'Dejar de seguir'],
  followers: ['Followers', 'Abonnés', 'Follower', 'Follower', 'Seguidores'],
  following: ['Following', 'Suivis', 'Gefolgt', 'Seguiti', 'Siguiendo'],
  message: ['Message', 'Message', 'Nachricht', 'Messaggio', 'Mensaje'],
  preferences: ['Preferences', 'Préférences', 'Vorlieben', 'Preferenze', 'Preferencias'],
} satisfies Section;
