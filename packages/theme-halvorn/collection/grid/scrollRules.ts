export type ScrollDirection = 'up' | 'down';

interface Report {
  /** How far the list has moved from its top, now and when it was last told. */
  offset: number;
  lastOffset: number;
  /** Of what is seen of the list. */
  height: number;
  hasNextPage: boolean;
  isSearch: boolean;
  direction: unknown;
}

interface Answer {
  direction?: ScrollDirection;
  /** Whether the way back to the top is offered. */
  isTopOffered: boolean;
}

/** What a drag of the grid changes; nothing while the whole list is there and stands at its top. */
export function afterDrag({
  offset,
  lastOffset,
  height,
  hasNextPage,
  isSearch,
  direction,
}: Report): Answer | undefined {
  if (offset <= 0) return hasNextPage ? { direction: 'up', isTopOffered: false } : undefined;
  const isTopOffered = offset > height - 100 && direction === 'up';
  if (isSearch || offset === lastOffset) return { isTopOffered };
  return { isTopOffered, direction: offset < lastOffset ? 'up' : 'down' };
}
