import { ContactsApi } from '../../contacts/ContactsApi';
import type { ContactRecord } from '../../server/contracts/contacts';

const PATIENCE_MS = 8000;

/** Everybody of all circles, each once. */
export async function loadContacts(): Promise<ContactRecord[]> {
  const circles = Promise.all(([1, 2, 3, 4] as const).map((one) => ContactsApi.getContacts(one)));
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timeout')), PATIENCE_MS);
  });
  try {
    const contacts = (await Promise.race([circles, tooLate])).flat();
    return [...new Map(contacts.map((one) => [one.id_utilisateur, one])).values()];
  } finally {
    clearTimeout(timer);
  }
}
