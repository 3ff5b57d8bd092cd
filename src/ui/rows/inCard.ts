import { createContext } from 'react';

/** Whether a row lies in a card with others: then it has the card's padding and a line above it. */
export const InCardContext = createContext(false);
