import { createContext } from 'react';

/** How often the shopper has pulled down what surrounds a view. Data sources in it run again each time. */
export const PullsContext = createContext(0);
