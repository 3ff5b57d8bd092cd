import type { CircleType, ContactRecord } from '../server/contracts/contacts';

/** No circle chosen: the tab "All". */
export const ALL_CIRCLES = 0;

type Filter = { circle?: number; search: string };

/** The contacts of a circle whose name holds the text, in the order in which they came. */
export function filterContacts<Contact extends Pick<ContactRecord, 'pseudo_utilisateur'>>(
  contacts: readonly (Contact & { id_type_cercle?: number | null })[],
  { circle = ALL_CIRCLES, search }: Filter,
) {
  const wanted = search.toLowerCase();
  return contacts.filter(
    ({ id_type_cercle, pseudo_utilisateur }) =>
      (circle === ALL_CIRCLES || id_type_cercle === circle) &&
      pseudo_utilisateur.toLowerCase().includes(wanted),
  );
}

export type CircleTab = { circle: number; count: number };

/** "All" and every circle that the server knows, each with all of its contacts. */
export const circleTabs = (
  contacts: readonly { id_type_cercle?: number | null }[],
  types: readonly CircleType[],
): CircleTab[] => [
  { circle: ALL_CIRCLES, count: contacts.length },
  ...types.map(({ id_type_cercle: circle }) => ({
    circle,
    count: contacts.filter(({ id_type_cercle }) => id_type_cercle === circle).length,
  })),
];
