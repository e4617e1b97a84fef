import { useState } from 'react';

/** How many steps away a page is still a near neighbour. */
const reach = 2;

/** The places of the shown page and of those near it that the shopper has been to, which keep their state. */
export function useNearPages(currentIndex: number): readonly number[] {
  const [near, setNear] = useState<readonly number[]>([currentIndex]);
  const isNear = (index: number) => Math.abs(index - currentIndex) <= reach;
  if (near.includes(currentIndex) && near.every(isNear)) return near;
  const next = [...new Set([...near, currentIndex])].filter(isNear);
  setNear(next);
  return next;
}
