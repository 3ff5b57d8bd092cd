// Shades of a skin, hair or cloth colour: towards black below 0, towards white above.
export function shade(colour, by) {
  const channels = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const target = by < 0 ? [40, 12, 24] : [255, 250, 240];
  const mixed = channels.map((value, i) => Math.round(value + (target[i] - value) * Math.abs(by)));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
