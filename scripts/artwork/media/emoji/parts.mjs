// What every emoji shares: the 128-unit square, the light from the upper left, the palette.

export const ink = '#4A2812';
export const blue = '#2F6FE0';
export const gold = '#E9B23C';

const radial = (id, light, body, shade) =>
  `<radialGradient id="${id}" cx=".38" cy=".28" r=".78"><stop offset="0" stop-color="${light}"/><stop offset=".55" stop-color="${body}"/><stop offset="1" stop-color="${shade}"/></radialGradient>`;

const defs = [
  radial('gold', '#FFF0A3', '#FFCF40', '#EE9A12'),
  radial('metal', '#FFF3BF', '#E9B23C', '#A8731A'),
  radial('blue', '#9CC3FF', '#3F7FEF', '#1B49A6'),
  radial('navy', '#4E74C4', '#223F83', '#101F49'),
  radial('red', '#FF8E8E', '#F0323F', '#B3122C'),
  radial('pink', '#FFD0DF', '#FF83AB', '#DF4A7F'),
  radial('green', '#BDF08A', '#55BE4C', '#1F8340'),
  radial('white', '#FFFFFF', '#F4F7FC', '#C3CEE2'),
  radial('brown', '#D69A66', '#A0643A', '#6B3C1E'),
  radial('tan', '#FCE0B4', '#EBB877', '#C4843F'),
  radial('orange', '#FFC98A', '#FA8A2E', '#D15A10'),
  radial('grey', '#E3E9F3', '#A9B6CB', '#6C7C98'),
  radial('violet', '#D9B8FF', '#9A62E8', '#5E2DAE'),
  radial('fever', '#E9F59A', '#B9D24B', '#7C9A24'),
  radial('rage', '#FFC08A', '#F9703A', '#D23120'),
  '<linearGradient id="gloss" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>',
].join('');

export const picture = (body) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128"><defs>${defs}</defs>${body}</svg>`;

export const move = (x, y, body, { turn = 0, scale = 1, mirror = false } = {}) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${mirror ? -scale : scale} ${scale})">${body}</g>`;

export const line = (d, colour = ink, width = 5) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const shape = (d, fill, extra = '') => `<path d="${d}" fill="${fill}" ${extra}/>`;

export const oval = (x, y, rx, ry, fill, extra = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${extra}/>`;

export const box = (x, y, width, height, r, fill, extra = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}" ${extra}/>`;

export const gloss = (x, y, rx, ry, turn = -18) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#gloss)" transform="rotate(${turn} ${x} ${y})"/>`;

const heartOutline =
  'M0 .92C-.2 .72-1 .22-1-.35C-1-.75-.7-.95-.45-.95C-.22-.95-.06-.8 0-.6C.06-.8 .22-.95 .45-.95C.7-.95 1-.75 1-.35C1 .22 .2 .72 0 .92Z';

export const heart = (x, y, size, fill = 'url(#red)', turn = 0) =>
  move(
    x,
    y,
    `${shape(heartOutline, fill)}<ellipse cx="-.5" cy="-.52" rx=".26" ry=".17" fill="#fff" opacity=".6" transform="rotate(-35 -.5 -.52)"/>`,
    { turn, scale: size },
  );

export const star = (x, y, size, fill = 'url(#gold)', turn = 0) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    const radius = i % 2 ? 0.5 : 1;
    return `${(Math.cos(angle) * radius).toFixed(3)} ${(Math.sin(angle) * radius).toFixed(3)}`;
  });
  const d = `M${points.join('L')}Z`;
  return move(
    x,
    y,
    `<path d="${d}" fill="${fill}" stroke="${fill}" stroke-width=".22" stroke-linejoin="round"/>`,
    { turn, scale: size },
  );
};

export const sparkle = (x, y, size, fill = '#fff') =>
  move(
    x,
    y,
    shape(
      'M0-1C.12-.25 .25-.12 1 0C.25 .12 .12 .25 0 1C-.12 .25-.25 .12-1 0C-.25-.12-.12-.25 0-1Z',
      fill,
    ),
    { scale: size },
  );

export const placed = (drawing, x, y, size, turn = 0) =>
  `<g transform="rotate(${turn} ${x + size / 2} ${y + size / 2})">${drawing.replace('<svg ', `<svg x="${x}" y="${y}" width="${size}" height="${size}" overflow="visible" `)}</g>`;

export const drawingOf = (entries, name) => entries.find(([candidate]) => candidate === name)[1];
