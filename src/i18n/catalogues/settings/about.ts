import type { Section } from '../section';

export const about = {
  title: ['About', 'À propos', 'Über Vaylo', 'Informazioni', 'Acerca de'],
  version: [
    'Version {{version}}',
    'Version {{version}}',
    'Version {{version}}',
    'Versione {{version}}',
    'Versión {{version}}',
  ],
  terms: [
    'Terms of Service',
    "Conditions d'utilisation",
    'Nutzungsbedingungen',
    'Termini di servizio',
    'Términos del servicio',
  ],
  privacy: [
    'Privacy policy',
    'Politique de confidentialité',
    'Datenschutzerklärung',
    'Informativa sulla privacy',
    'Política de privacidad',
  ],
  checkUpdate: [
    'Check for updates',
    'Rechercher une mise à jour',
    'Nach Updates suchen',
    'Cerca aggiornamenti',
    'Buscar actualizaciones',
  ],
  checking: [
    'Checking…',
    'Recherche en cours…',
    'Suche läuft…',
    'Ricerca in corso…',
    'Comprobando…',
  ],
  upToDateTitle: ['Up to date', 'À jour', 'Alles aktuell', 'Tutto aggiornato', 'Todo al día'],
  upToDate: [
    'You have the latest version of Vaylo.',
    'Tu as la dernière version de Vaylo.',
    'Du hast die neueste Version von Vaylo.',
    "Hai l'ultima versione di Vaylo.",
    'Tienes la última versión de Vaylo.',
  ],
  checkFailed: [
    "Couldn't check for updates. Try again later.",
    'Impossible de rechercher une mise à jour. Réessaie plus tard.',
    'Die Suche nach Updates ist fehlgeschlagen. Versuche es später erneut.',
    'Impossibile cercare aggiornamenti. Riprova più tardi.',
    'No se pudieron buscar actualizaciones. Inténtalo más tarde.',
  ],
} satisfies Section;
