import type { RealRecord } from '../../src/server/contracts/reals.ts';
import { escapeHtml } from '../core/outboxPage.ts';

const pictures = ({ image_url, zones }: RealRecord) => {
  const slides = zones.flatMap((zone) => zone.slides.map((slide) => slide.image_url));
  return (slides.length ? slides : [image_url])
    .filter(Boolean)
    .map((path) => `<img src="${escapeHtml(path)}" alt="">`)
    .join('');
};

const card = (real: RealRecord) => `<article><b>${escapeHtml(real.titre_real)}</b>
<small>${escapeHtml(real.author_name)}, ${real.date_creation.slice(0, 16).replace('T', ' ')}</small>
<p>${escapeHtml(real.description_real)}</p><div>${pictures(real)}</div>
<form method="post" action="/reviews"><input type="hidden" name="id_real" value="${real.id_real}">
<button name="decision" value="approve">Approve</button> <button name="decision" value="refuse">Refuse</button></form></article>`;

/** The moderators' desk of a development machine. */
export const reviewPage = (
  reals: RealRecord[],
) => `<!doctype html><meta charset="utf-8"><title>Vaylo reviews</title>
<meta name="viewport" content="width=device-width">
<style>body{font:16px/1.5 system-ui;max-width:42rem;margin:2rem auto;padding:0 1rem;background:#08090c;
color:#eef1f6}article{background:#101318;border-radius:12px;padding:1rem 1.25rem;margin:1rem 0}
small{display:block;color:#8b94a5}p{white-space:pre-wrap;margin:.5rem 0}img{height:180px;border-radius:8px;margin:0 8px 8px 0}
button{font:inherit;padding:.4rem 1.2rem;border:0;border-radius:2rem;background:#171b22;color:inherit;cursor:pointer}
button[value=approve]{background:#4e8cff;color:#08090c}</style><h1>Reals under review</h1>${
  reals.map(card).join('') || '<p>Nothing waits for a review.</p>'
}`;
