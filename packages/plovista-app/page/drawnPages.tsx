import { createContext, type ReactNode, useContext } from 'react';

/** A page description that an action brought along, or the id of one that was looked up. */
type PageKey = object | string;

const DrawnPages = createContext<readonly PageKey[]>([]);

/** Remembers that the children are part of a page, so that the page is not drawn inside itself without end. */
export function DrawnPage({ page, children }: { page: PageKey; children?: ReactNode }) {
  const around = useContext(DrawnPages);
  return <DrawnPages.Provider value={[...around, page]}>{children}</DrawnPages.Provider>;
}

/** Stands for the page of the screen that a sheet lies over, or that the menu stands beside. */
const pageOfScreen = {};

/** Holds a page that is not the screen's own. */
export const BesideScreen = ({ children }: { children?: ReactNode }) => (
  <DrawnPage page={pageOfScreen}>{children}</DrawnPage>
);

/** The pages that stand around the caller, the outermost first. */
export const useDrawnPages = (): readonly PageKey[] => useContext(DrawnPages);

/** Whether the caller is part of the screen's own page, and not of one that stands in it, over it or beside it. */
export const useIsPageOfScreen = (): boolean => useDrawnPages().length < 2;
