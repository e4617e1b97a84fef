import { GraphQLError } from 'graphql';

export interface PageArgs {
  first?: number | null;
  after?: string | null;
  last?: number | null;
  before?: string | null;
  reverse?: boolean | null;
}

/** The longest page that the API gives. */
const longest = 250;

const idOf = (item: unknown) =>
  typeof item === 'object' && item !== null && 'id' in item ? String(item.id) : undefined;

/** Where an item stood, and which one it was: the list may have changed by the time the cursor comes back. */
const cursorOf = (item: unknown, index: number) =>
  Buffer.from(JSON.stringify({ at: index, id: idOf(item) })).toString('base64url');

function indexOfCursor(items: readonly unknown[], cursor: string): number {
  try {
    const { at, id } = JSON.parse(Buffer.from(cursor, 'base64url').toString()) as { at: number; id?: string };
    const found = id === undefined ? -1 : items.findIndex((item) => idOf(item) === id);
    if (Number.isInteger(at)) return found < 0 ? at : found;
  } catch {
    // Not a cursor of this API.
  }
  throw new GraphQLError(`"${cursor}" is not a valid cursor.`);
}

export function checkLength(name: string, length: number) {
  if (length < 0) throw new GraphQLError(`${name} must not be negative.`);
  if (length > longest) throw new GraphQLError(`${name} cannot be larger than ${longest}.`);
}

/** One page of a list, in the API's shape, read from either end. */
export function page<Item>(list: readonly Item[], { first, after, last, before, reverse }: PageArgs) {
  if (first == null && last == null) throw new GraphQLError('You must provide one of first or last.');
  const items = reverse ? [...list].reverse() : list;
  let from = after ? indexOfCursor(items, after) + 1 : 0;
  let to = before ? indexOfCursor(items, before) : items.length;
  if (first != null) {
    checkLength('first', first);
    to = Math.min(to, from + first);
  } else if (last != null) {
    checkLength('last', last);
    from = Math.max(from, to - last);
  }
  const nodes = items.slice(from, to);
  const edges = nodes.map((node, index) => ({ node, cursor: cursorOf(node, from + index) }));
  return {
    edges,
    nodes,
    totalCount: items.length,
    pageInfo: {
      hasNextPage: to < items.length,
      hasPreviousPage: from > 0 && items.length > 0,
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
    },
  };
}
