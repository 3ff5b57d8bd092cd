export type TrollEffectParams = Record<string, number | string>;

/** Reads "duration_ms=3000;emoji=heart". */
export function parseEffectParams(text: string | undefined): TrollEffectParams {
  const params: TrollEffectParams = {};
  for (const piece of (text ?? '').split(';')) {
    const [key, value] = piece.split('=');
    if (!key || !value) continue;
    const number = Number(value);
    params[key.trim()] = Number.isFinite(number) ? number : value.trim();
  }
  return params;
}

/** A missing, unreadable or zero number takes the default. */
export function numberIn(params: TrollEffectParams, key: string, otherwise: number): number {
  const value = params[key];
  return typeof value === 'number' && value ? value : otherwise;
}

/** The first of the parameters that holds something. */
export const textIn = (params: TrollEffectParams, ...keys: string[]): string =>
  String(keys.map((key) => params[key]).find(Boolean) ?? '')
    .trim()
    .toLowerCase();
