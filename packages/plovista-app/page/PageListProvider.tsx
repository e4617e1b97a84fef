import type { BlockRecord } from '@plovista/core/types';
import { createContext, type ReactNode, type RefObject, useState } from 'react';
import type { FlatList } from 'react-native';
import { FlatListContext, type ViewableItem, ViewableItemContext } from './listContexts';

/** Takes what the page's list reports to be on screen. */
export const ReportViewableContext = createContext<(items: ViewableItem[]) => void>(() => {});

interface PageListProviderProps {
  listRef: RefObject<FlatList<BlockRecord> | null>;
  blocks: BlockRecord[];
  children?: ReactNode;
}

/** Tells blocks about their page's list. Scrolling draws only those that ask for it, never the page. */
export function PageListProvider({ listRef, blocks, children }: PageListProviderProps) {
  const [viewableItems, setViewableItems] = useState<ViewableItem[]>([]);
  return (
    <ReportViewableContext.Provider value={setViewableItems}>
      <ViewableItemContext.Provider value={viewableItems}>
        <FlatListContext.Provider value={{ flatListRef: listRef, blocks, viewableItems }}>
          {children}
        </FlatListContext.Provider>
      </ViewableItemContext.Provider>
    </ReportViewableContext.Provider>
  );
}
