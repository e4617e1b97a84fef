import { useEffect, useEffectEvent, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * Browsers tell an item that its size has changed, but not that it has moved since something above it has grown. A list
 * would look for the item, and scroll to it, where it stood at first.
 */
export function ListCell({ onLayout, ...cell }: ViewProps) {
  const view = useRef<View>(null);
  const place = useRef<number>(undefined);
  const tell = useEffectEvent((element: HTMLElement) => {
    const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height } = element;
    if (y === place.current) return;
    place.current = y;
    onLayout?.({ nativeEvent: { layout: { x, y, width, height } } } as LayoutChangeEvent);
  });
  useEffect(() => {
    // In a browser, a view is its element.
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement) || !element.parentElement) return;
    const list = new ResizeObserver(() => tell(element));
    list.observe(element.parentElement);
    return () => list.disconnect();
  }, []);
  return <View {...cell} ref={view} onLayout={onLayout} />;
}
