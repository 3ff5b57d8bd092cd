/** Phones need no help with a list that is drawn upside down. */
export const InvertedListHead = () => null;
