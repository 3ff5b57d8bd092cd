import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import { escapeHtml } from '../core/outboxPage.ts';
import type { Person } from '../profile/people.ts';
import { PAGE_TEXTS } from './pageTexts.ts';
import type { BookingLink } from './sharing.ts';

const STYLE = `:root{color-scheme:dark light;--page:#08090c;--card:#12161d;--field:#1b212b;--line:#2b3442;--text:#eef1f6;--soft:#aab4c3;--blue:#4e8cff;--on:#08090c;--red:#ff8a8a}
@media(prefers-color-scheme:light){:root{--page:#f3f4f7;--card:#fff;--field:#eef1f6;--line:#cfd8e6;--text:#0f1420;--soft:#4a5365;--blue:#2f6fe0;--on:#fff;--red:#b3261e}}
*{box-sizing:border-box}body{margin:0;background:var(--page);color:var(--text);font:16px/1.4 system-ui,sans-serif}
main{max-width:30rem;margin:0 auto;padding:1.5rem 1rem 4rem}header{display:flex;gap:1rem;align-items:center;margin-bottom:1.25rem}
header img{width:64px;height:64px;border-radius:50%;object-fit:cover}h1{font-size:1.5rem;line-height:1.2;margin:0}h2{font-size:1rem;margin:1.25rem 0 .5rem}
p{margin:.25rem 0;color:var(--soft);overflow-wrap:anywhere;white-space:pre-wrap}.card{background:var(--card);border-radius:16px;padding:1rem;margin:.75rem 0}
.times{display:grid;grid-template-columns:repeat(auto-fill,minmax(5.5rem,1fr));gap:.5rem}button{font:inherit;font-weight:600;border:0;border-radius:24px;min-height:48px;padding:0 1.25rem;cursor:pointer}
.times button{background:var(--field);color:var(--text);font-variant-numeric:tabular-nums;padding:0}.times button[aria-pressed=true],.main{background:var(--blue);color:var(--on)}
.main{width:100%;margin-top:1rem}button:disabled{opacity:.6}label{display:block;margin-top:.75rem;font-size:.875rem;color:var(--soft)}
input{display:block;width:100%;height:48px;margin-top:.25rem;padding:0 .875rem;font:inherit;color:var(--text);background:var(--field);border:1px solid var(--line);border-radius:12px}
:focus-visible{outline:2px solid var(--blue);outline-offset:2px}[role=alert]{color:var(--red);min-height:1.4em}.end{text-align:center;padding-top:25vh;font-size:1.125rem}`;

const page = (language: Language, title: string, body: string, script = '') =>
  `<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${escapeHtml(title)} · Vaylo</title>
<meta name="viewport" content="width=device-width"><meta name="robots" content="noindex"><style>${STYLE}</style><main>${body}</main>${script && `<script>${script}</script>`}</html>`;

/** What runs in the visitor's browser: free times by their own clock, and the booking. */
const SCRIPT = `
const zone=Intl.DateTimeFormat().resolvedOptions().timeZone,lang=document.documentElement.lang;
const days=document.getElementById('days'),form=document.forms[0],said=document.getElementById('said'),main=document.querySelector('main');
const text=JSON.parse(document.getElementById('texts').textContent);let start=0;
document.getElementById('zone').textContent=text.zone.replace('{zone}',zone.replace(/_/g,' '));
const manner=navigator.language.startsWith(lang)?navigator.language:lang;
const dayOf=new Intl.DateTimeFormat(manner,{weekday:'long',day:'numeric',month:'long'}),timeOf=new Intl.DateTimeFormat(manner,{hour:'2-digit',minute:'2-digit'});
async function load(){
  const {times}=await(await fetch(location.pathname+'/times')).json();days.replaceChildren();let shown='',list;
  if(!times.length)days.append(Object.assign(document.createElement('p'),{textContent:text.none}));
  for(const time of times){const day=dayOf.format(time);
    if(day!==shown){shown=day;days.append(Object.assign(document.createElement('h2'),{textContent:day}));list=document.createElement('div');list.className='times';days.append(list)}
    const button=Object.assign(document.createElement('button'),{type:'button',textContent:timeOf.format(time),ariaPressed:'false'});
    button.setAttribute('aria-label',day+', '+timeOf.format(time));
    button.onclick=()=>{start=time;for(const one of days.querySelectorAll('button'))one.ariaPressed=String(one===button);form.hidden=false;form.scrollIntoView({block:'nearest',behavior:matchMedia('(prefers-reduced-motion:reduce)').matches?'auto':'smooth'});form.firstname.focus({preventScroll:true})};
    list.append(button)}}
form.onsubmit=async event=>{event.preventDefault();const send=form.querySelector('.main');if(send.disabled)return;send.disabled=true;said.textContent='';
  try{const fields=Object.fromEntries(new FormData(form));
    const answer=await fetch(location.pathname,{method:'POST',headers:{'content-type':'application/json'},body:JSON.stringify({...fields,start,timezone:zone,language:lang})});
    if(answer.ok){main.innerHTML='<p class="end" role="status"></p>';main.firstChild.textContent=text.booked;return}
    said.textContent=answer.status===409?text.taken:text.failed;if(answer.status===409){form.hidden=true;await load();days.prepend(said)}
  }catch{said.textContent=text.failed}send.disabled=false};
load().catch(()=>{said.textContent=text.failed;days.replaceChildren(said)})`;

export function bookingPage(link: BookingLink, owner: Person, photo: string, language: Language) {
  const text = (name: keyof typeof PAGE_TEXTS, values = {}) =>
    inLanguage(PAGE_TEXTS[name], language, values);
  const field = (name: 'firstname' | 'lastname' | 'email', type: string, complete: string) =>
    `<label>${text(name)}<input name="${name}" type="${type}" autocomplete="${complete}" maxlength="200" required></label>`;
  const texts = JSON.stringify({
    zone: text('zone', { zone: '{zone}' }),
    none: text('none'),
    booked: text('booked'),
    taken: text('taken'),
    failed: text('failed'),
  });
  return page(
    language,
    link.title,
    `<header><img src="${escapeHtml(photo)}" alt=""><div><h1>${escapeHtml(link.title)}</h1>
<p>${escapeHtml(owner.pseudo)} · ${text('minutes', { count: link.duration })} · ${text(link.type)}</p></div></header>
${link.description && `<p>${escapeHtml(link.description)}</p>`}
<section class="card"><h2 style="margin-top:0;font-size:1.125rem">${text('choose')}</h2><p id="zone"></p><div id="days"></div></section>
<form class="card" hidden>${field('firstname', 'text', 'given-name')}${field('lastname', 'text', 'family-name')}${field('email', 'email', 'email')}
<p id="said" role="alert"></p><button class="main">${text('book')}</button></form>
<script type="application/json" id="texts">${texts.replace(/</g, '\\u003c')}</script>`,
    SCRIPT,
  );
}

export const cancelPage = (title: string, time: string, language: Language) =>
  page(
    language,
    title,
    `<form method="post" class="card"><h1>${inLanguage(PAGE_TEXTS.cancelAsk, language)}</h1>
<p>${escapeHtml(title)}</p><p>${escapeHtml(time)}</p><button class="main">${inLanguage(PAGE_TEXTS.cancel, language)}</button></form>`,
  );

export const wordPage = (name: 'gone' | 'cancelled', language: Language) =>
  page(language, 'Vaylo', `<p class="end">${inLanguage(PAGE_TEXTS[name], language)}</p>`);
