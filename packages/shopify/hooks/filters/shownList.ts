import { valueAt } from '@plovista/core/dataSources/values';
import type { PageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';

/** A page's parameters name a collection in one way, a collection's own record in another. */
export const collectionNames = ['collectionId', 'collectionHandle', 'id', 'handle'];

/**
 * What the page lists, told as the list's own query tells it, with what the page narrows it by. Where nobody has named a
 * collection, it is the one that came with the page's data.
 */
export function readShownList({ currentCollection, blockData, currentAction }: PageState): UnknownRecord {
  const list = (currentCollection ??
    valueAt(blockData, 'sub_collection') ??
    currentAction?.params ??
    {}) as UnknownRecord;
  if (collectionNames.some((name) => list[name])) return list;
  const collectionId = valueAt(blockData, 'collection.id');
  return collectionId ? { ...list, collectionId } : list;
}
