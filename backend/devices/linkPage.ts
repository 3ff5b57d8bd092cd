import { toQR } from 'toqr';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import type { LinkRequest } from './linkRequests.ts';

const TEXTS = {
  title: [
    'Sign in with your phone',
    'Connecte-toi avec ton téléphone',
    'Mit dem Handy anmelden',
    'Accedi con il telefono',
    'Inicia sesión con tu teléfono',
  ],
  how: [
    'In Vaylo on your phone, open Settings, then Devices, and scan this code.',
    'Dans Vaylo sur ton téléphone, ouvre Paramètres, puis Appareils, et scanne ce code.',
    'Öffne in Vaylo auf dem Handy die Einstellungen, dann Geräte, und scanne diesen Code.',
    'In Vaylo sul telefono apri Impostazioni, poi Dispositivi, e inquadra questo codice.',
    'En Vaylo en tu teléfono, abre Ajustes, luego Dispositivos, y escanea este código.',
  ],
  type: ['Or type it:', 'Ou tape-le :', 'Oder tippe ihn ein:', 'Oppure scrivilo:', 'O escríbelo:'],
  gone: [
    'This code has run out.',
    'Ce code a expiré.',
    'Dieser Code ist abgelaufen.',
    'Questo codice è scaduto.',
    'Este código ha caducado.',
  ],
  again: ['New code', 'Nouveau code', 'Neuer Code', 'Nuovo codice', 'Nuevo código'],
} satisfies Record<string, Texts>;

const STYLE = `:root{color-scheme:dark light;--page:#08090c;--card:#12161d;--text:#eef1f6;--soft:#aab4c3;--blue:#4e8cff;--on:#08090c}
@media(prefers-color-scheme:light){:root{--page:#f3f4f7;--card:#fff;--text:#0f1420;--soft:#4a5365;--blue:#2f6fe0;--on:#fff}}
body{margin:0;min-height:100vh;display:grid;place-items:center;background:var(--page);color:var(--text);font:16px/1.5 system-ui,sans-serif}
main{max-width:24rem;margin:1rem;padding:2rem;border-radius:24px;background:var(--card);text-align:center}h1{font-size:1.5rem;margin:0 0 .5rem}
p{margin:.5rem 0;color:var(--soft)}svg{display:block;width:100%;max-width:16rem;margin:1.25rem auto;border-radius:16px;background:#fff}
strong{display:block;font-size:1.75rem;letter-spacing:.2em;margin-left:.2em;color:var(--text);font-variant-numeric:tabular-nums}
a{display:inline-block;margin-top:1rem;padding:.75rem 1.75rem;border-radius:24px;background:var(--blue);color:var(--on);font-weight:600;text-decoration:none}`;

/** Dark modules as one path, with the margin that readers need. */
function qrPicture(text: string) {
  const modules = toQR(text);
  const size = Math.sqrt(modules.length);
  const path = Array.from(modules, (isDark, place) =>
    isDark ? `M${(place % size) + 4} ${Math.floor(place / size) + 4}h1v1h-1z` : '',
  ).join('');
  return `<svg viewBox="0 0 ${size + 8} ${size + 8}" role="img" aria-label="QR"><path d="${path}"/></svg>`;
}

/** Signs the browser in as the app would, and opens it. */
const script = (secret: string) => `
const look=async()=>{
  const answer=await fetch('/link-device/status',{method:'POST',headers:{'content-type':'application/json'},body:JSON.stringify({secret:'${secret}'})}).then(one=>one.json()).catch(()=>({state:'waiting'}));
  if(answer.state==='waiting')return setTimeout(look,1500);
  if(answer.state==='gone'){document.getElementById('code').hidden=true;document.getElementById('gone').hidden=false;return}
  localStorage.setItem('userToken',answer.token);localStorage.setItem('userData',JSON.stringify(answer.user));location.replace('/')};
look()`;

export function linkPage({ token, code, secret }: LinkRequest, language: Language) {
  const text = (name: keyof typeof TEXTS) => inLanguage(TEXTS[name], language);
  return `<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${text('title')} · Vaylo</title>
<meta name="viewport" content="width=device-width"><style>${STYLE}</style><main><div id="code"><h1>${text('title')}</h1><p>${text('how')}</p>
${qrPicture(token)}<p>${text('type')}<strong>${code}</strong></p></div>
<div id="gone" role="status" hidden><p>${text('gone')}</p><a href="">${text('again')}</a></div></main><script>${script(secret)}</script></html>`;
}
