import type { RealRecord } from '../../src/server/contracts/reals.ts';
import type { Language } from '../auth/rules.ts';
import { inLanguage } from '../auth/texts.ts';
import { escapeHtml } from '../core/outboxPage.ts';
import { PAGE_TEXTS } from './pageTexts.ts';

const STYLE = `:root{color-scheme:dark light;--page:#08090c;--text:#eef1f6;--soft:#b9c2d0;--blue:#4e8cff;--on:#08090c}
@media(prefers-color-scheme:light){:root{--page:#f3f4f7;--text:#0f1420;--soft:#3a4252;--blue:#2f6fe0;--on:#fff}}
*{box-sizing:border-box}body{margin:0;background:var(--page);color:var(--text);font:16px/1.4 system-ui,sans-serif}
main{max-width:34rem;margin:0 auto;padding-bottom:3rem}header{display:flex;align-items:center;gap:.75rem;padding:1rem}
header img{width:40px;height:40px;border-radius:50%}header b{font-weight:600}figure{margin:0 0 1rem}
figure img,video{display:block;width:100%;max-height:80vh;object-fit:contain;background:#000}figcaption{padding:.5rem 1rem 0;color:var(--soft)}
.play{position:relative;display:block}.play:after{content:"";position:absolute;inset:0;margin:auto;width:64px;height:44px;border-radius:12px;
background:#f00 url("data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 64 44'%3E%3Cpath fill='%23fff' d='M25 12v20l18-10z'/%3E%3C/svg%3E")}
article{padding:0 1rem}h1{font-size:1.5rem;line-height:1.25;margin:1rem 0 .5rem}h2{font-size:1rem;margin:1rem 1rem .25rem}
p{margin:.5rem 0;color:var(--soft);white-space:pre-wrap;overflow-wrap:anywhere}section>p{padding:0 1rem}
.open{display:inline-block;margin-top:1.25rem;padding:.8rem 1.75rem;border-radius:2rem;background:var(--blue);color:var(--on);font-weight:600;text-decoration:none}
.gone{min-height:100vh;display:grid;place-content:center;text-align:center;padding:2rem}`;

/** The text without the simple HTML that a post may hold. */
const plain = (text: string) =>
  escapeHtml(
    text
      .replace(/<br\s*\/?>|<\/(p|div)>/gi, '\n')
      .replace(/<[^>]*>/g, '')
      .replace(/&nbsp;/gi, ' ')
      .replace(/&amp;/gi, '&')
      .trim(),
  );

const page = (language: Language, title: string, head: string, body: string) =>
  `<!doctype html><html lang="${language}"><meta charset="utf-8"><title>${title}</title>
<meta name="viewport" content="width=device-width">${head}<style>${STYLE}</style><main>${body}</main></html>`;

const openLink = (language: Language) =>
  `<a class="open" href="/?link=vaylo%3A%2F%2Freals">${inLanguage(PAGE_TEXTS.open, language)}</a>`;

const youTubeId = (video: string) => /^youtube:([\w-]{11})$/.exec(video)?.[1];

function media({ video_url, image_url, background_url, is_multi, zones }: RealRecord) {
  if (is_multi)
    return zones
      .map(
        ({ title, text, slides }) =>
          `<section>${title && `<h2>${plain(title)}</h2>`}${slides
            .map(
              (slide) =>
                `<figure><img src="${escapeHtml(slide.image_url)}" alt="">${
                  slide.text && `<figcaption>${plain(slide.text)}</figcaption>`
                }</figure>`,
            )
            .join('')}${text && `<p>${plain(text)}</p>`}</section>`,
      )
      .join('');
  const id = youTubeId(video_url);
  if (id)
    return `<a class="play" href="https://www.youtube.com/watch?v=${id}"><figure><img src="https://i.ytimg.com/vi/${id}/hqdefault.jpg" alt=""></figure></a>`;
  const picture = escapeHtml(image_url || background_url);
  if (video_url)
    return `<video src="${escapeHtml(video_url)}" poster="${picture}" controls playsinline></video>`;
  return picture && `<figure><img src="${picture}" alt=""></figure>`;
}

/** What a shared link opens for people without the app. */
export function publicPage(real: RealRecord, origin: string, language: Language) {
  const title = plain(real.titre_real) || 'Vaylo Real';
  const text = plain(real.description_real);
  const cover = real.image_url && `${origin}${escapeHtml(real.image_url)}`;
  const count = (name: 'likes' | 'comments', number: number) =>
    `${inLanguage(PAGE_TEXTS[name], language)}: ${number}`;
  return page(
    language,
    `${title} · Vaylo`,
    `<meta property="og:title" content="${title}"><meta property="og:description" content="${text.slice(0, 200)}">
${cover && `<meta property="og:image" content="${cover}">`}<meta name="twitter:card" content="summary_large_image">`,
    `<header><img src="/profilePhoto/${encodeURIComponent(real.author_photo_url)}" alt=""><b>${escapeHtml(real.author_name)}</b></header>
${media(real)}<article><h1>${title}</h1>${text && `<p>${text}</p>`}
<p>${count('likes', real.likes_count)} · ${count('comments', real.comments_count)}</p>${openLink(language)}</article>`,
  );
}

export const missingPage = (language: Language) =>
  page(
    language,
    'Vaylo',
    '<meta name="robots" content="noindex">',
    `<div class="gone"><p>${inLanguage(PAGE_TEXTS.gone, language)}</p><p>${openLink(language)}</p></div>`,
  );
