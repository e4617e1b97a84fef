import { createContext } from 'react';

/** Whether this is drawn in a modal. A phone shows that above all that is not its own. */
export const InModal = createContext(false);
