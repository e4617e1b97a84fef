import { createContext, type ReactNode, useContext } from 'react';

/** A page description that an action brought along, or the id of one that was looked up. */
type PageKey = object | string;

const DrawnPages = createContext<readonly PageKey[]>([]);

/** Remembers that the children are part of a page, so that the page is not drawn inside itself without end. */
export function DrawnPage({ page, children }: { page: PageKey; children?: ReactNode }) {
  const around = useContext(DrawnPages);
  return <DrawnPages.Provider value={[...around, page]}>{children}</DrawnPages.Provider>;
}

/** The pages that stand around the caller, the outermost first. */
export const useDrawnPages = (): readonly PageKey[] => useContext(DrawnPages);
