export type TrollEffectParams = Record<string, number | string>;

/** Reads "duration_ms=3000;emoji=heart". */
export function parseEffectParams(text: string | undefined): TrollEffectParams {
  const params: TrollEffectParams = {};
  for (const piece of (text ?? '').split(';')) {
    const [key, value] = piece.split('=');
    if (!key || !value) continue;
    const number = Number(value);
    params[key.trim()] = Number.isNaN(number) ? value.trim() : number;
  }
  return params;
}

/** A missing, unreadable or zero number takes the default. */
export const numberIn = (params: TrollEffectParams, key: string, otherwise: number): number =>
  Number(params[key]) || otherwise;

/** The first of the parameters that holds something. */
export const textIn = (params: TrollEffectParams, ...keys: string[]): string =>
  String(keys.map((key) => params[key]).find(Boolean) ?? '')
    .trim()
    .toLowerCase();
