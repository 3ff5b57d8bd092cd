import type { Section } from '../section';

/** Names of buttons that show only a glyph, for screen readers, and words of the shared parts. */
export const labels = {
  back: ['Back', 'Retour', 'Zurück', 'Indietro', 'Atrás'],
  home: ['Home', 'Accueil', 'Startseite', 'Home', 'Inicio'],
  openCamera: [
    'Open camera',
    "Ouvrir l'appareil photo",
    'Kamera öffnen',
    'Apri fotocamera',
    'Abrir cámara',
  ],
  profile: ['Profile', 'Profil', 'Profil', 'Profilo', 'Perfil'],
  create: ['Create', 'Créer', 'Erstellen', 'Crea', 'Crear'],
  moreActions: [
    'More actions',
    "Plus d'actions",
    'Weitere Aktionen',
    'Altre azioni',
    'Más acciones',
  ],
  clearText: ['Clear', 'Effacer', 'Leeren', 'Cancella', 'Borrar'],
  showPassword: [
    'Show password',
    'Afficher le mot de passe',
    'Passwort anzeigen',
    'Mostra password',
    'Mostrar contraseña',
  ],
  hidePassword: [
    'Hide password',
    'Masquer le mot de passe',
    'Passwort verbergen',
    'Nascondi password',
    'Ocultar contraseña',
  ],
  tryAgain: ['Try again', 'Réessayer', 'Erneut versuchen', 'Riprova', 'Reintentar'],
  loadFailed: [
    "This couldn't be loaded",
    'Le chargement a échoué',
    'Das konnte nicht geladen werden',
    'Caricamento non riuscito',
    'No se ha podido cargar',
  ],
  checkConnection: [
    'Check your connection and try again.',
    'Vérifie ta connexion et réessaie.',
    'Prüfe deine Verbindung und versuche es erneut.',
    'Controlla la connessione e riprova.',
    'Comprueba tu conexión e inténtalo de nuevo.',
  ],
  notHere: [
    "This area isn't available in this app.",
    "Cet espace n'est pas disponible dans cette app.",
    'Dieser Bereich ist in dieser App nicht verfügbar.',
    "Quest'area non è disponibile in questa app.",
    'Esta sección no está disponible en esta app.',
  ],
  comingSoon: [
    'This area is on its way.',
    'Cet espace arrive bientôt.',
    'Dieser Bereich kommt bald.',
    "Quest'area è in arrivo.",
    'Esta sección llegará pronto.',
  ],
} satisfies Section;
