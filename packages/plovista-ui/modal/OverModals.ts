import { createContext, type ReactNode } from 'react';

/** What a theme shows over the whole app, which every modal must draw too: it covers all that is not its own. */
export const OverModals = createContext<ReactNode>(null);
