/** All lengths of the footer, in layout units; y is measured down from the top of its box. */
export const FOOTER_GEOMETRY = {
  height: 110,
  panelFill: 'rgba(5, 5, 9, 0.90)',
  topBorderWidth: 3,
  topBorderHighlightWidth: 1.5,
  notchTopY: 28,
  notchShoulderY: 34,
  notchHalf: 64,
  notchInnerHalf: 22,
  notchDeepY: 63,
  notchBellyY: 78,
  notchHalfCenter: 64,
  notchInnerHalfCenter: 22,
  notchDeepYCenter: 63,
  notchBellyYCenter: 78,
  btnSize: 44,
  centerBtnSizeActive: 52,
  iconSize: 21,
  centerLogoSize: 44,
  centerLogoSizeActive: 52,
  btnTop: 42,
  btnActiveTop: 18,
  centerBtnActiveTop: 14,
  notchAnimationFactor: 0.18,
  notchStopThreshold: 0.35,
} as const;

const G = FOOTER_GEOMETRY;

export const CENTER_INDEX = 2;

/** The widest window that gets the compact row. */
const COMPACT_WIDTH = 480;
const COMPACT_ROW = [10, 27, 50, 73, 90];
const WIDE_ROW = [12, 28, 50, 72, 88];

/** The horizontal centre of a button. */
export function buttonX(width: number, index: number): number {
  const row = width <= COMPACT_WIDTH ? COMPACT_ROW : WIDE_ROW;
  return (width * (row[index] ?? 0)) / 100;
}

/** Diameter and top of a button. */
export function buttonBox(index: number, isFocused: boolean): { size: number; top: number } {
  if (!isFocused) return { size: G.btnSize, top: G.btnTop };
  if (index !== CENTER_INDEX) return { size: G.btnSize, top: G.btnActiveTop };
  return { size: G.centerBtnSizeActive, top: G.centerBtnActiveTop };
}

/** Where the notch is drawn one display frame later. */
export function glide(x: number, targetX: number): number {
  const distance = targetX - x;
  if (Math.abs(distance) < G.notchStopThreshold) return targetX;
  return x + distance * G.notchAnimationFactor;
}

function notchedEdge(width: number, x: number, isCenter: boolean): string {
  const half = isCenter ? G.notchHalfCenter : G.notchHalf;
  const innerHalf = isCenter ? G.notchInnerHalfCenter : G.notchInnerHalf;
  const deepY = isCenter ? G.notchDeepYCenter : G.notchDeepY;
  const bellyY = isCenter ? G.notchBellyYCenter : G.notchBellyY;
  const { notchTopY: topY, notchShoulderY: shoulderY } = G;
  const [left, right] = [x - half, x + half];
  const [innerLeft, innerRight] = [x - innerHalf, x + innerHalf];
  return [
    `H ${left}`,
    `C ${left + 10} ${topY}, ${innerLeft - 10} ${shoulderY}, ${innerLeft} ${deepY}`,
    `C ${innerLeft + 8} ${bellyY}, ${innerRight - 8} ${bellyY}, ${innerRight} ${deepY}`,
    `C ${innerRight + 10} ${shoulderY}, ${right - 10} ${topY}, ${right} ${topY}`,
    `H ${width}`,
  ].join(' ');
}

/** The outline of the panel, with its notch at x. */
export function buildPath(width: number, x: number, isCenter: boolean): string {
  const edge = notchedEdge(width, x, isCenter);
  return `M 0 ${G.height} L 0 ${G.notchTopY} ${edge} L ${width} ${G.height} Z`;
}

/** The panel's top edge alone. */
export function buildTopBorderPath(width: number, x: number, isCenter: boolean): string {
  return `M 0 ${G.notchTopY} ${notchedEdge(width, x, isCenter)}`;
}
