/*
 * Builds head-and-shoulders portraits as SVG strings from a plain description of a person.
 * Clothes, beards, eyes and mouth come from small functions that return SVG fragments, and
 * portrait joins these in painting order, since later shapes cover earlier ones. The fragments
 * share one set of coordinates with the face centred on x = 256, so they fit together without
 * being placed. Many shadows and outlines are derived from the skin, hair and cloth colours
 * through shade, which reads colours as #rrggbb strings.
 */
import { shade } from './colour.mjs';
import { hair } from './hair.mjs';

/**
 * The extra text is pasted into the tag as further attributes, such as the opacity on the
 * turtleneck's ribs.
 */
const stroke = (d, colour, width, extra = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${extra}/>`;

/**
 * After portrait's scaling, x = 40 lands at 1.2 and x = 472 at 511, so the shoulders fill the
 * picture from side to side. The base at 530 lands near 587, below the frame, which hides its flat
 * edge.
 */
const shoulders = 'M40 530C44 440 104 410 190 394Q256 420 322 394C408 410 468 440 472 530Z';

/**
 * Keyed by the first item of a person's top. Each entry is called with cloth and skin, but only
 * the open collars, vneck and shirt, use the skin to fill the gap at the throat.
 */
const tops = {
  crew: (c) =>
    `<path d="${shoulders}" fill="${c}"/>${stroke('M190 396Q256 462 322 396', shade(c, -0.25), 12)}`,
  vneck: (c, skin) =>
    `<path d="${shoulders}" fill="${c}"/><path d="M192 394L256 482L320 394Q256 418 192 394Z" fill="${skin}"/>${stroke('M190 394L256 484L322 394', shade(c, -0.25), 9)}`,
  turtleneck: (c) =>
    `<path d="${shoulders}" fill="${c}"/><path d="M200 352Q256 376 312 352L318 410Q256 436 194 410Z" fill="${shade(c, 0.12)}"/>${stroke('M216 368V412M242 374V420M270 374V420M296 368V412', shade(c, -0.2), 4, 'opacity=".6"')}${stroke('M196 410Q256 436 316 410', shade(c, -0.25), 5)}`,
  shirt: (c, skin) =>
    `<path d="${shoulders}" fill="${c}"/><path d="M204 392L256 470L308 392Z" fill="${skin}"/><path d="M192 380L170 408L214 466L256 454ZM320 380L342 408L298 466L256 454Z" fill="${shade(c, 0.4)}" stroke="${shade(c, -0.18)}" stroke-width="4" stroke-linejoin="round"/>${stroke('M256 460V520', shade(c, -0.2), 4)}<circle cx="265" cy="490" r="4" fill="${shade(c, -0.35)}"/>`,
  hoodie: (c) =>
    `<path d="M150 420C150 376 180 366 204 360H308C332 366 362 376 362 420Z" fill="${shade(c, -0.3)}"/><path d="${shoulders}" fill="${c}"/><path d="M168 392C180 440 220 458 256 462C292 458 332 440 344 392C370 410 352 470 256 494C160 470 142 410 168 392Z" fill="${shade(c, 0.12)}"/>${stroke('M232 482V520M280 482V514', '#fff', 6)}`,
  jacket: (c) =>
    `<path d="${shoulders}" fill="#EDEFF3"/>${stroke('M196 398Q256 446 316 398', '#C3CAD6', 7)}<path d="M40 530C44 440 104 410 186 394L236 530ZM472 530C468 440 408 410 326 394L276 530Z" fill="${c}"/><path d="M186 394L150 430L186 452L176 470L230 530L238 530ZM326 394L362 430L326 452L336 470L282 530L274 530Z" fill="${shade(c, 0.14)}"/>`,
};

/**
 * Painted in the hair colour. Stubble is the same idea at 32% opacity, so the skin shows through.
 */
const beards = {
  full: (c) =>
    `<path d="M175 236C178 268 186 272 200 276C222 272 238 268 256 272C274 268 290 272 312 276C326 272 334 268 337 236C342 318 312 360 256 362S170 318 175 236Z" fill="${c}"/>`,
  stubble: (c) =>
    `<path d="M177 250C182 282 192 284 206 284C226 276 240 274 256 277C272 274 286 276 306 284C320 284 330 282 335 250C336 316 308 350 256 350S176 316 177 250Z" fill="${c}" opacity=".32"/>`,
  moustache: (c) =>
    `<path d="M256 276C240 264 216 272 208 290C226 292 244 290 256 284C268 290 286 292 304 290C296 272 272 264 256 276Z" fill="${c}"/><path d="M242 324Q256 318 270 324Q268 342 256 344Q244 342 242 324Z" fill="${c}"/>`,
};

/**
 * Here x is the centre of the eye. The highlight sits 3 units left of it in both eyes, which
 * agrees with the face shadow falling on the right.
 */
const eye = (x, iris, lash) =>
  `<path d="M${x - 17} 228Q${x} 210 ${x + 17} 228Q${x} 242 ${x - 17} 228Z" fill="#fff"/><circle cx="${x}" cy="226" r="9.5" fill="${iris}"/><circle cx="${x}" cy="226" r="4.6" fill="#120B0A"/><circle cx="${x - 3}" cy="222" r="2.8" fill="#fff"/>${stroke(`M${x - 18} 228Q${x} 207 ${x + 18} 227`, lash, 5)}`;

function mouth({ smile, lips, skin }) {
  // Without a lip colour, the line of the mouth is the skin darkened by 42%.
  const colour = lips ?? shade(skin, -0.42);
  // The open smile is tested first, so a person with both an open smile and a lip colour gets the
  // open shape, and the colour shows only in its upper line.
  if (smile === 'open')
    return `<path d="M220 290Q256 300 292 290Q284 326 256 326T220 290Z" fill="#7A2630"/><path d="M225 292Q256 301 287 292Q285 304 256 306T225 292Z" fill="#fff"/>${stroke('M218 289Q256 301 294 289', colour, 4.5)}`;
  if (lips)
    return `<path d="M224 297Q242 286 256 293Q270 286 288 297Q274 318 256 318T224 297Z" fill="${lips}"/>${stroke('M222 296Q256 308 290 296', shade(lips, -0.4), 3)}`;
  return stroke('M224 296Q256 320 288 296', colour, 6);
}

export function portrait(person) {
  const {
    back,
    skin,
    hair: hairColour,
    style,
    top,
    eyes,
    beard,
    glasses,
    earrings,
    freckles,
  } = person;
  // The hair comes in two layers: behind is painted before the neck and clothes, front after the
  // face. An unknown style fails here, because there is no function to call.
  const { behind, front } = hair[style](hairColour);
  const dark = shade(skin, -0.2);
  const brow = shade(hairColour, -0.25);
  const [topStyle, cloth] = top;
  // The transform enlarges the figure but keeps it centred: x = 256 becomes 256 × 1.18 − 46, about
  // 256. Beard goes before mouth so that the lips stay visible, and glasses go last, over the
  // front hair. The side gradient is clear up to 55% of the face's width and darkens from there,
  // to match the right ear, which is filled with the dark shade.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512">
<defs><linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${back[0]}"/><stop offset="1" stop-color="${back[1]}"/></linearGradient>
<linearGradient id="side" x1="0" y1="0" x2="1" y2="0"><stop offset=".55" stop-color="${dark}" stop-opacity="0"/><stop offset="1" stop-color="${dark}" stop-opacity=".75"/></linearGradient></defs>
<rect width="512" height="512" fill="url(#back)"/><circle cx="392" cy="120" r="190" fill="#fff" opacity=".13"/><circle cx="70" cy="430" r="150" fill="#fff" opacity=".08"/>
<g transform="translate(-46 -38) scale(1.18)">${behind}
<path d="M210 300H302V388Q302 430 256 436Q210 430 210 388Z" fill="${skin}"/><path d="M210 322Q256 376 302 322V362Q256 396 210 350Z" fill="${dark}" opacity=".8"/>
${tops[topStyle](cloth, skin)}
<ellipse cx="174" cy="238" rx="17" ry="25" fill="${skin}"/><ellipse cx="338" cy="238" rx="17" ry="25" fill="${dark}"/>
${earrings ? `<circle cx="170" cy="270" r="8" fill="${earrings}"/><circle cx="342" cy="270" r="8" fill="${earrings}"/>` : ''}
<path d="M256 112C318 112 340 160 338 222C336 298 304 350 256 350S176 298 174 222C172 160 194 112 256 112Z" fill="${skin}"/><path d="M256 112C318 112 340 160 338 222C336 298 304 350 256 350S176 298 174 222C172 160 194 112 256 112Z" fill="url(#side)"/>
<ellipse cx="204" cy="268" rx="19" ry="12" fill="#F0566A" opacity=".2"/><ellipse cx="308" cy="268" rx="19" ry="12" fill="#F0566A" opacity=".2"/>
${
  freckles
    ? [
        [196, 258],
        [207, 264],
        [218, 257],
        [294, 257],
        [305, 264],
        [316, 258],
        [244, 250],
        [268, 250],
      ]
        .map(
          ([x, y]) =>
            `<circle cx="${x}" cy="${y}" r="2.4" fill="${shade(skin, -0.35)}" opacity=".6"/>`,
        )
        .join('')
    : ''
}
${beard ? beards[beard](hairColour) : ''}
${eye(217, eyes, shade(hairColour, -0.5))}${eye(295, eyes, shade(hairColour, -0.5))}
${stroke('M196 202Q216 188 238 199', brow, 8)}${stroke('M274 199Q296 188 316 202', brow, 8)}
${stroke('M258 230Q266 254 264 262Q258 270 248 266', shade(skin, -0.32), 5)}
${mouth(person)}
${front}
${glasses ? `<g fill="#fff" fill-opacity=".14" stroke="${glasses}" stroke-width="7"><rect x="188" y="202" width="58" height="50" rx="20"/><rect x="266" y="202" width="58" height="50" rx="20"/></g>${stroke('M246 222Q256 214 266 222M188 220L174 214M324 220L338 214', glasses, 7)}` : ''}
</g></svg>`;
}

/**
 * It takes nothing from a person, so it is a finished string and not a function. The backdrop
 * reuses the id "back" without a clash, since each picture is rendered as its own SVG document.
 */
export const nobody = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512"><defs><linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#7FA9FF"/><stop offset="1" stop-color="#2458B8"/></linearGradient></defs>
<rect width="512" height="512" fill="url(#back)"/><circle cx="256" cy="206" r="88" fill="#fff" fill-opacity=".94"/><path d="M80 512C84 388 160 330 256 330S428 388 432 512Z" fill="#fff" fill-opacity=".94"/></svg>`;
