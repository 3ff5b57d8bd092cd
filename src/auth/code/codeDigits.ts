export const CODE_LENGTH = 6;

/** Filters first and cuts after, so that a code pasted with blanks or words around it survives. */
export const codeDigits = (text: string) => text.replace(/\D/g, '').slice(0, CODE_LENGTH);

export const EMPTY_BOXES: readonly string[] = Array(CODE_LENGTH).fill('');

type Typed = { boxes: readonly string[]; focus: number };

/**
 * What a text typed into one of six boxes makes of them, and which box comes next. A box offers its
 * digit together with the new one; more than that was pasted and is spread over the boxes.
 */
export function typeInBox(boxes: readonly string[], index: number, text: string): Typed {
  const isPasted = text.length > (boxes[index] ?? '').length + 1;
  const digits = codeDigits(text);
  if (isPasted) {
    const start = digits.length === CODE_LENGTH ? 0 : index;
    const next = boxes.map((digit, box) => digits[box - start] ?? digit);
    return { boxes: next, focus: Math.min(start + digits.length, CODE_LENGTH - 1) };
  }
  if (/\D/.test(text)) return { boxes, focus: index };
  return {
    boxes: boxes.with(index, text.slice(-1)),
    focus: text ? Math.min(index + 1, CODE_LENGTH - 1) : index,
  };
}
