/** "31121990" becomes "31/12/1990", and every part of it on the way. */
export function formatBirthDate(text: string): string {
  const digits = text.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

/** An incomplete date goes as it is: the back end says what is wrong with it. */
export function toDbDate(text: string): string {
  const parts = text.split('/');
  return parts.length === 3 && parts.every(Boolean) ? parts.reverse().join('-') : text;
}

/** "1990-12-31" becomes "31/12/1990"; whatever has another form stays as it is. */
export function fromDbDate(text: string): string {
  const parts = text.includes('/') ? [] : text.split('-');
  return parts.length === 3 ? parts.reverse().join('/') : text;
}
