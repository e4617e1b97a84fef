import { useScrollValueY } from '@plovista/app/page/scrollValue';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useWindowDimensions, type View } from 'react-native';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Whether the product's pictures reach down to the middle of the screen; not told before they are measured. */
    picturesReachMiddle?: boolean;
  }
}

/**
 * Follows the pictures while the page scrolls, for what lies over the middle of the screen. Gives what is to be called
 * when they change their size.
 */
export function useTellReach(pictures: RefObject<View | null>, isInView: boolean): () => void {
  const scrollY = useScrollValueY();
  const { height } = useWindowDimensions();
  const pageState = usePageStateApi();
  const measure = () =>
    pictures.current?.measureInWindow((_x, top, _width, length) => {
      const page = pageState.getState();
      const picturesReachMiddle = top + length > height / 2;
      if (page.picturesReachMiddle !== picturesReachMiddle) page.setPageState({ picturesReachMiddle });
    });
  const measureNow = useEffectEvent(measure);
  useEffect(() => {
    if (!isInView) return;
    // Word of what is in view comes late: the page may have been scrolled by then.
    measureNow();
    const listener = scrollY.addListener(() => measureNow());
    return () => scrollY.removeListener(listener);
  }, [isInView, scrollY]);
  return measure;
}

export const usePicturesReachMiddle = (): boolean =>
  usePageState((state) => state.picturesReachMiddle !== false);
