import type { Section } from '../section';

export const common = {
  copy: ['Copy', 'Copier', 'Kopieren', 'Copia', 'Copiar'],
  copied: ['Copied', 'Copié', 'Kopiert', 'Copiato', 'Copiado'],
  share: ['Share', 'Partager', 'Teilen', 'Condividi', 'Compartir'],
  loading: ['Loading...', 'Chargement...', 'Wird geladen...', 'Caricamento...', 'Cargando...'],
  unknownDate: [
    'Unknown date',
    'Date inconnue',
    'Unbekanntes Datum',
    'Data sconosciuta',
    'Fecha desconocida',
  ],
  error: [
    'An error occurred',
    'Une erreur est survenue',
    'Ein Fehler ist aufgetreten',
    'Si e verificato un errore',
    'Ocurrio un error',
  ],
  retry: [
    'Please try again.',
    'Réessaie.',
    'Versuche es erneut.',
    'Riprova.',
    'Intentalo de nuevo.',
  ],
  sessionExpired: [
    'Session expired: please sign in again.',
    'Session expirée : reconnecte-toi.',
    'Sitzung abgelaufen: Bitte melde dich erneut an.',
    'Sessione scaduta: accedi di nuovo.',
    'Sesión caducada: vuelve a iniciar sesión.',
  ],
  signInAgain: [
    'Sign in again',
    'Se reconnecter',
    'Erneut anmelden',
    'Accedi di nuovo',
    'Iniciar sesión',
  ],
  networkError: [
    'Network error: please check your connection.',
    'Erreur réseau : vérifie ta connexion.',
    'Netzwerkfehler: Prüfe deine Verbindung.',
    'Errore di rete: controlla la connessione.',
    'Error de red: comprueba tu conexión.',
  ],
} satisfies Section;
