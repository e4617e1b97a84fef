import { createContext, type ReactNode, useContext } from 'react';
import { createValue } from '../state/createValue';

const redraws = createValue(0);
const Redraws = createContext(0);

/**
 * Draws again whatever reads by `useFresh` or by a template. For what seldom changes and shows all over the app, as the
 * way in which prices are written.
 */
export const drawAnew = (): void => redraws.set((count) => count + 1);

/** A context costs each of its many readers less than a subscription. */
export const RedrawProvider = ({ children }: { children?: ReactNode }) => (
  <Redraws value={redraws.useValue()}>{children}</Redraws>
);

export const useRedraws = (): number => useContext(Redraws);
