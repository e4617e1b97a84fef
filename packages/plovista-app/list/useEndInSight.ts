import { useRef } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type View } from 'react-native';

/**
 * Loads on as long as the end of a list is in sight. A list within a scrolling page hears of its end only when the page
 * is scrolled, and one that doesn't fill the screen can't be.
 */
export function useEndInSight(loadNextPage: () => void) {
  const end = useRef<View>(null);
  const { height } = useWindowDimensions();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // It lies on a tab that is hidden.
    if (nativeEvent.layout.height === 0) return;
    end.current?.measureInWindow((_x, top) => {
      if (top < height) loadNextPage();
    });
  };
  return { end, onLayout };
}
