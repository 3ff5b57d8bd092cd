import type { Section } from '../section';

export const pdfViewer = {
  back: ['Back', 'Retour', 'Zurück', 'Indietro', 'Volver'],
  download: ['Download', 'Télécharger', 'Herunterladen', 'Scarica', 'Descargar'],
  loading: [
    'Loading PDF...',
    'Chargement du PDF...',
    'PDF wird geladen...',
    'Caricamento PDF...',
    'Cargando PDF...',
  ],
  previewUnavailable: [
    'Preview not available',
    'Aperçu indisponible',
    'Vorschau nicht verfügbar',
    'Anteprima non disponibile',
    'Vista previa no disponible',
  ],
  unavailable: [
    'PDF not available',
    'PDF indisponible',
    'PDF nicht verfügbar',
    'PDF non disponibile',
    'PDF no disponible',
  ],
} satisfies Section;
