import { useRef } from 'react';
import type { PlaceProps } from './listPlace';

/** A covered list has no height in a browser, and stands at its top when it is seen again. */
export function useListPlace(scrollTo: (offset: number) => void): PlaceProps {
  const place = useRef({ offset: 0, isLost: false });
  return {
    onScroll({ nativeEvent: { contentOffset, layoutMeasurement } }) {
      const { isLost } = place.current;
      if (layoutMeasurement.height === 0) place.current.isLost = true;
      else if (!isLost || contentOffset.y > 0) place.current = { offset: contentOffset.y, isLost: false };
    },
    // A list that draws only what is seen gets its length back some time after it is seen again.
    onContentSizeChange(_width, height) {
      const { offset, isLost } = place.current;
      if (isLost && height > offset) scrollTo(offset);
    },
  };
}
