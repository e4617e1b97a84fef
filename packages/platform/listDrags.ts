import type { ScrollViewProps } from 'react-native';

/** What a list tells of drags: from when a finger moves it until it is let go, and while it glides on from there. */
export type DragListeners = Pick<
  ScrollViewProps,
  'onScroll' | 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
>;

/** Gives the properties with which a list tells of drags. */
export const useListDrags = (listeners: DragListeners): ScrollViewProps => listeners;
