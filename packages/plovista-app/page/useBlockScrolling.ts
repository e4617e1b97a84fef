import type { BlockRecord } from '@plovista/core/types';
import { type RefObject, useContext, useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import { type ScrollPosition, ScrollToBlockContext, type ScrollToClientId } from './listContexts';
import type { PageBreak } from './usePageBreak';

const retryDelay = 500;

interface Target extends ScrollPosition {
  index: number;
}

/** What the list reports when it has not measured an item yet. */
export interface FailedScroll {
  index: number;
  highestMeasuredFrameIndex: number;
  averageItemLength: number;
}

const holds = (block: BlockRecord, clientId: string): boolean =>
  block.clientId === clientId || (block.innerBlocks ?? []).some((inner) => holds(inner, clientId));

interface BlockScrollingOptions {
  blocks: BlockRecord[];
  pageBreak: PageBreak;
  columns: number;
  listRef: RefObject<FlatList<BlockRecord> | null>;
}

/** Scrolls a page's list to one of its blocks, also to one that has not been drawn yet. */
export function useBlockScrolling({ blocks, pageBreak, columns, listRef }: BlockScrollingOptions): {
  scrollToClientId: ScrollToClientId;
  onScrollToIndexFailed: (failure: FailedScroll) => void;
} {
  const scrollOuterList = useContext(ScrollToBlockContext);
  const target = useRef<Target>(undefined);
  const isWaiting = useRef(false);
  /** The failure that is being made good, while the list is asked once more. */
  const retried = useRef<FailedScroll>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = pageBreak.visibleBlocks.length;

  useEffect(() => () => clearTimeout(timer.current), []);

  useEffect(() => {
    if (!isWaiting.current || !target.current || target.current.index * columns >= shown) return;
    isWaiting.current = false;
    listRef.current?.scrollToIndex(target.current);
  }, [shown, columns, listRef]);

  return {
    scrollToClientId(clientId, position) {
      const place = listRef.current ? blocks.findIndex((block) => holds(block, clientId)) : -1;
      if (place === -1) return scrollOuterList(clientId, position);
      target.current = { viewPosition: 0, animated: true, ...position, index: Math.floor(place / columns) };
      isWaiting.current = place >= shown;
      if (isWaiting.current) pageBreak.loadUntil(place);
      else listRef.current?.scrollToIndex(target.current);
    },

    onScrollToIndexFailed(failure) {
      const { index, averageItemLength, highestMeasuredFrameIndex } = failure;
      const isStuck =
        retried.current && retried.current.highestMeasuredFrameIndex >= highestMeasuredFrameIndex;
      if (!(index > 0) || isStuck) return;
      // Items are measured only near the visible area, so the list goes there first.
      listRef.current?.scrollToOffset({ offset: averageItemLength * index, animated: true });
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        const viewPosition = target.current?.index === index ? target.current.viewPosition : 0;
        retried.current = failure;
        listRef.current?.scrollToIndex({ index, viewPosition, animated: true });
        retried.current = undefined;
      }, retryDelay);
    },
  };
}
