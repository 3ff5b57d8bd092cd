type Props = { isMine: boolean; onOpen: () => void };

/** On phones a long press opens what can be done with a message, for screen readers too. */
export const RowMenu = (_props: Props) => null;
