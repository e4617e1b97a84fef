interface Swipe {
  /** How far the strip has moved from its first image. */
  distance: number;
  currentIndex: number;
  count: number;
  /** Of one image. */
  width: number;
}

/** The image that a swipe leads to: a neighbour at most, and none after a mere nudge. */
export function indexAfterSwipe({ distance, currentIndex, count, width }: Swipe): number {
  const shift = distance - currentIndex * width;
  const threshold = width * 0.05;
  if (shift > threshold) return Math.min(currentIndex + 1, count - 1);
  if (shift < -threshold) return Math.max(currentIndex - 1, 0);
  return currentIndex;
}
