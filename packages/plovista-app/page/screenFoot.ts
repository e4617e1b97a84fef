import { createValue } from '@plovista/core/state/createValue';
import { NavigationContext } from '@react-navigation/native';
import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';

interface Bar {
  view: RefObject<View | null>;
  isInFront(): boolean;
}

interface Place {
  top: number;
  bottom: number;
}

const bars = new Set<Bar>();

/** Whether this scrolls with a page: the foot of a page within a page is not that of the screen. */
export const ScrollsWithPage = createContext(false);

/** How high all is that stands at the foot of the screen in front. Short messages show above it. */
export const footHeight = createValue(0);

const placeOf = ({ view }: Bar) =>
  new Promise<Place>((resolve) => {
    view.current?.measureInWindow((_x, top, _width, height) => resolve({ top, bottom: top + height }));
  });

async function measureFoot(): Promise<void> {
  const shown = Array.from(bars).filter((bar) => bar.view.current && bar.isInFront());
  const places = (await Promise.all(shown.map(placeOf))).sort((one, other) => other.bottom - one.bottom);
  const floor = places[0]?.bottom ?? 0;
  // What stands further up, by itself, is not at the foot.
  const top = places.reduce(
    (edge, place) => (place.bottom >= edge - 1 ? Math.min(edge, place.top) : edge),
    floor,
  );
  footHeight.set(floor - top);
}

/** For a view that stands at the foot of a screen, or on another that does: messages keep clear of it. */
export function useScreenFoot() {
  const view = useRef<View>(null);
  const navigation = useContext(NavigationContext);
  const scrolls = useContext(ScrollsWithPage);
  useEffect(() => {
    if (scrolls) return undefined;
    const bar: Bar = { view, isInFront: () => navigation?.isFocused() ?? true };
    bars.add(bar);
    void measureFoot();
    const stops = [
      navigation?.addListener('focus', measureFoot),
      navigation?.addListener('blur', measureFoot),
    ];
    return () => {
      bars.delete(bar);
      void measureFoot();
      for (const stop of stops) stop?.();
    };
  }, [navigation, scrolls]);
  return { ref: view, onLayout: () => void measureFoot(), collapsable: false };
}
