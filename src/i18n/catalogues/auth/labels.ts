import type { Section } from '../section';

/** What screen readers say for parts of the sign-in that show only a glyph or a picture. */
export const labels = {
  language: ['Language', 'Langue', 'Sprache', 'Lingua', 'Idioma'],
  deleteDigit: [
    'Delete the last digit',
    'Effacer le dernier chiffre',
    'Letzte Ziffer löschen',
    "Cancella l'ultima cifra",
    'Borrar la ultima cifra',
  ],
  deleteAll: [
    'Delete all digits',
    'Effacer tous les chiffres',
    'Alle Ziffern löschen',
    'Cancella tutte le cifre',
    'Borrar todas las cifras',
  ],
  digitsEntered: [
    '{{count}} of 6 digits entered',
    '{{count}} chiffres saisis sur 6',
    '{{count}} von 6 Ziffern eingegeben',
    '{{count}} cifre inserite su 6',
    '{{count}} de 6 cifras introducidas',
  ],
  codeDigit: [
    'Digit {{number}} of 6',
    'Chiffre {{number}} sur 6',
    'Ziffer {{number}} von 6',
    'Cifra {{number}} di 6',
    'Cifra {{number}} de 6',
  ],
  available: ['Available', 'Disponible', 'Verfügbar', 'Disponibile', 'Disponible'],
  minutesLeft: [
    'The code is valid for {{time}} more',
    'Le code est encore valable {{time}}',
    'Der Code gilt noch {{time}}',
    'Il codice vale ancora {{time}}',
    'El codigo es valido durante {{time}} mas',
  ],
} satisfies Section;
