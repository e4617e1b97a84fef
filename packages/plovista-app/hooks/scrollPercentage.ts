interface Size {
  height?: number;
}

interface Scroll {
  contentOffset?: { y?: number };
  contentSize?: Size;
  layoutMeasurement?: Size;
}

/** How far a scroll event stands between the top and the end, from 0 to 100. */
export function calculateScrollPercentage(event?: Scroll & { nativeEvent?: Scroll }): number {
  const native = event?.nativeEvent;
  const offset = (native?.contentOffset ?? event?.contentOffset)?.y ?? 0;
  const content = (native?.contentSize ?? event?.contentSize)?.height ?? 0;
  const viewport = (native?.layoutMeasurement ?? event?.layoutMeasurement)?.height ?? 0;
  // A page that fits its screen has nowhere to scroll to.
  if (viewport <= 0 || content <= viewport) return 0;
  return Math.min(100, Math.max(0, (offset / (content - viewport)) * 100));
}
