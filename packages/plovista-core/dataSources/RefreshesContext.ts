import { createContext } from 'react';

/** How often what surrounds a view has been refreshed. The data sources in it run again each time. */
export const RefreshesContext = createContext(0);
