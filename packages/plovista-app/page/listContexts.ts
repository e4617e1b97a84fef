import type { BlockRecord } from '@plovista/core/types';
import { createContext, type RefObject, useContext } from 'react';
import type { FlatList, ViewToken } from 'react-native';

export type ViewableItem = ViewToken<BlockRecord>;

export interface PageList {
  /** Holds nothing while the page is not drawn as a list. */
  flatListRef?: RefObject<FlatList<BlockRecord> | null>;
  blocks?: BlockRecord[];
  viewableItems?: ViewableItem[];
}

/** The list that draws the nearest page, for the blocks in it. */
export const FlatListContext = createContext<PageList>({});

/** The blocks that are on screen. Outside a page it is an empty record. */
export const ViewableItemContext = createContext<ViewableItem[] | Record<string, never>>({});

export interface ScrollPosition {
  /** Where the block comes to stand: 0 is the top of the visible area, 0.5 its middle, 1 its bottom. */
  viewPosition?: number;
  animated?: boolean;
}

export type ScrollToClientId = (clientId: string, position?: ScrollPosition) => void;

/** Apart from the list's context, which changes with every block that comes into view. */
export const ScrollToBlockContext = createContext<ScrollToClientId>(() => {});

/** Brings the block of a client id into view. An id that no block of the page has does nothing. */
export function useScrollToBlock(): { scrollToClientId: ScrollToClientId } {
  return { scrollToClientId: useContext(ScrollToBlockContext) };
}
