import { createContext } from 'react';

/** Whether a part lies on the page's picture itself; on a card it looks a little different. */
export const OnPageContext = createContext(false);
