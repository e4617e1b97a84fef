import { usePageStateApi } from '@plovista/core/state/pageState';
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { afterDrag, type ScrollDirection } from './scrollRules';

type DragEvent = NativeSyntheticEvent<NativeScrollEvent>;

declare module '@plovista/core/state/pageState' {
  interface PageState {
    scrollDirection?: ScrollDirection;
  }
}

interface FollowedList {
  hasNextPage: boolean;
  isSearch: boolean;
  /** Another one belongs to another list in the same place. */
  listKey?: string;
}

/** Tells what lies over a list, and the page's state, how the shopper drags it. */
export function useDragFollow({ hasNextPage, isSearch, listKey = '' }: FollowedList) {
  const pageState = usePageStateApi();
  const last = useRef({ listKey, offset: 0 });
  const [draggedList, setDraggedList] = useState<string>();
  const [offeredList, setOfferedList] = useState<string>();

  const follow = ({ nativeEvent: { contentOffset, layoutMeasurement } }: DragEvent) => {
    const { scrollDirection, setPageStateVar } = pageState.getState();
    const change = afterDrag({
      offset: contentOffset.y,
      lastOffset: last.current.listKey === listKey ? last.current.offset : 0,
      height: layoutMeasurement.height,
      hasNextPage,
      isSearch,
      direction: scrollDirection,
    });
    last.current = { listKey, offset: contentOffset.y };
    if (!change) return;
    setOfferedList(change.isTopOffered ? listKey : undefined);
    if (change.direction && change.direction !== scrollDirection)
      setPageStateVar('scrollDirection', change.direction);
  };
  return {
    isDragged: draggedList === listKey,
    /** Whether the way back to the top is offered. */
    isTopOffered: offeredList === listKey,
    withdrawTop: () => setOfferedList(undefined),
    /** For whoever takes the list to its top. */
    startAgain(): void {
      last.current = { listKey, offset: 0 };
      setOfferedList(undefined);
    },
    onScrollBeginDrag(event: DragEvent) {
      setDraggedList(listKey);
      follow(event);
    },
    onScrollEndDrag(event: DragEvent) {
      setDraggedList(undefined);
      follow(event);
    },
  };
}
