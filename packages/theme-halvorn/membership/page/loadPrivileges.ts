/*
 * Turns the ids in a metafield's value into accordion entries, asking for all of them at once.
 */
import { parseIds } from '../../product/metafields';
import { loadLookingForMore } from '../../queries/loadLookingForMore';

export interface PrivilegeEntry {
  id: string;
  title?: string | null;
  content?: string | null;
}

/**
 * Gives a list of one or none, so that flat() drops an id without fields.
 */
async function loadPrivilege(id: string): Promise<PrivilegeEntry[]> {
  const fields = await loadLookingForMore(id);
  if (!fields?.length) return [];
  const read = (name: string) => fields.find(({ key }) => key === name)?.value;
  return [{ id, title: read('title'), content: read('content') }];
}

/** The privileges that the catalogue names, in its order. */
export async function loadPrivileges(accordions: string): Promise<PrivilegeEntry[]> {
  // Promise.all keeps the order of the ids, whichever answer comes first; one rejection fails the
  // whole load.
  const entries = await Promise.all(parseIds(accordions).map(loadPrivilege));
  return entries.flat();
}
