import { useEffect } from 'react';
import type { PlacedList } from './listPlace';

/**
 * In a browser a covered list has no height. One that draws only what is seen is empty then, and stands at its top when
 * it is seen again, until it has got its length back.
 */
export function keepPlace(scrollTo: (offset: number) => void) {
  let place = 0;
  let isLost = false;
  return {
    scroll(offset: number): void {
      if (!isLost) place = offset;
    },
    /** The height of what is seen of the list, and of all that is in it. */
    measure(height: number, length: number): void {
      if (height === 0) isLost = true;
      if (!isLost || length <= height) return;
      const end = length - height;
      isLost = end < place;
      scrollTo(Math.min(place, end));
    },
    /** The shopper moves the list himself. */
    touch(): void {
      isLost = false;
    },
  };
}

const touches = ['pointerdown', 'wheel', 'keydown'];

/** The list must be there from the start. */
export function useListPlace(list: PlacedList): void {
  useEffect(() => {
    const node = list.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const place = keepPlace((offset) => {
      node.scrollTop = offset;
    });
    // The last word of a list that was covered while it moved comes when it has no height any more.
    const follow = () => {
      if (node.clientHeight > 0) place.scroll(node.scrollTop);
    };
    const sizes = new ResizeObserver(() => place.measure(node.clientHeight, node.scrollHeight));
    for (const part of [node, ...node.children]) sizes.observe(part);
    node.addEventListener('scroll', follow);
    for (const name of touches) node.addEventListener(name, place.touch, { passive: true });
    return () => {
      sizes.disconnect();
      node.removeEventListener('scroll', follow);
      for (const name of touches) node.removeEventListener(name, place.touch);
    };
  }, [list]);
}
