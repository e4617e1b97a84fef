import type { ScrollViewProps } from 'react-native';

/** What a list tells of drags: from when a finger moves it until it is let go, and while it glides on from there. */
export type DragListeners = Pick<
  ScrollViewProps,
  'onScroll' | 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
>;

/** What a list of any kind takes to tell of drags. */
export type DragProps = DragListeners &
  Pick<ScrollViewProps, 'scrollEventThrottle' | 'onTouchStart' | 'onTouchEnd' | 'onTouchCancel'>;

/** Gives the properties with which a list tells of drags. */
export const useListDrags = (listeners: DragListeners): DragProps => listeners;
