/**
 * The token of an invitation, from a code typed by hand or a whole pasted invitation with its link.
 * Null when it can't be one, so that the screen can say so without asking the server.
 */
export function readInviteToken(text: string): string | null {
  const linked = /[?&](?:t|token)=([0-9a-f]+)/i.exec(text)?.[1];
  const token = (linked ?? text).toLowerCase().replace(/[^0-9a-f]/g, '');
  return token.length >= 8 && token.length <= 64 ? token : null;
}
