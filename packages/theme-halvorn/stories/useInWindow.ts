import { useRef, useState } from 'react';
import { type Animated, useWindowDimensions, type View } from 'react-native';
import { useOnScroll } from './Entrance';

/** Whether some of a view is in the window as its page scrolls, and what the view has to be given for that. */
export function useInWindow(scrollY: Animated.Value) {
  const { height: windowHeight } = useWindowDimensions();
  const ref = useRef<View>(null);
  const [isInWindow, setInWindow] = useState(false);
  const look = () =>
    ref.current?.measureInWindow((_x, y, _width, height) => setInWindow(y + height > 0 && y < windowHeight));
  useOnScroll(scrollY, look);
  return [isInWindow, { ref, collapsable: false, onLayout: look }] as const;
}
