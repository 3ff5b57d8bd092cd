import type { FastifyInstance } from 'fastify';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import { pageLanguage } from '../auth/pageLanguage.ts';
import { inLanguage } from '../auth/texts.ts';

const OPEN: Texts = ['Open Vaylo', 'Ouvrir Vaylo', 'Vaylo öffnen', 'Apri Vaylo', 'Abrir Vaylo'];

const NOTE: Texts = [
  'This is the development site. The published text stands here on the real one.',
  'Ceci est le site de développement. Le texte publié se trouve ici sur le vrai site.',
  'Das ist die Entwicklungsseite. Auf der echten steht hier der veröffentlichte Text.',
  'Questo è il sito di sviluppo. Su quello vero qui si trova il testo pubblicato.',
  'Este es el sitio de desarrollo. En el real aquí está el texto publicado.',
];

const TITLES: Record<string, Texts> = {
  '/download/': [
    'Download Vaylo',
    'Télécharger Vaylo',
    'Vaylo herunterladen',
    'Scarica Vaylo',
    'Descargar Vaylo',
  ],
  '/privacy': [
    'Privacy policy',
    'Politique de confidentialité',
    'Datenschutzerklärung',
    'Informativa sulla privacy',
    'Política de privacidad',
  ],
  '/cgu': [
    'Terms of use',
    "Conditions d'utilisation",
    'Nutzungsbedingungen',
    "Condizioni d'uso",
    'Condiciones de uso',
  ],
  '/faq': ['Questions', 'Questions', 'Fragen', 'Domande', 'Preguntas'],
};

const STYLE = `:root{color-scheme:dark light}body{margin:0;min-height:100vh;display:grid;place-content:center;text-align:center;
background:#08090c;color:#eef1f6;font:16px/1.5 system-ui,sans-serif;padding:1rem}a{color:#4e8cff}
@media(prefers-color-scheme:light){body{background:#f3f4f7;color:#0f1420}a{color:#2f6fe0}}`;

/** The product's web pages that the app leads to. */
export function addPages(server: FastifyInstance) {
  for (const [address, title] of Object.entries(TITLES))
    server.get(address, (request, reply) => {
      const language = pageLanguage(request);
      const name = inLanguage(title, language);
      return reply
        .type('text/html')
        .header('vary', 'accept-language')
        .send(`<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${name} · Vaylo</title>
<meta name="viewport" content="width=device-width"><style>${STYLE}</style><main><h1>${name}</h1><p>${inLanguage(NOTE, language)}</p>
<p><a href="/">${inLanguage(OPEN, language)}</a></p></main></html>`);
    });
}
