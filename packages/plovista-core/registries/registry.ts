import { addFilterByName, gatherByName } from '../hooks/bus';
import type { FilterName, Filters } from '../hooks/points';

export type Registry<T> = Record<string, T>;

/** How the filter of a registry is declared. */
export type Registration<T> = (entries: Registry<T>) => Registry<T>;

/** What the registry behind a hook holds; nothing fits where the hook is no registry. */
export type EntryOf<Name extends FilterName> = Filters[Name] extends Registration<infer T> ? T : never;

/**
 * A registry is a hook whose callbacks write entries into the map they receive, so the callback that runs last
 * wins a key. Reading it runs every registration again on a new map.
 */
export function writeEntry<Name extends FilterName>(
  hook: Name,
  namespace: string,
  key: string,
  entry: EntryOf<Name>,
  priority = 10,
): void {
  addFilterByName(
    hook,
    namespace,
    (entries: Registry<EntryOf<Name>>) => {
      entries[key] = entry;
      return entries;
    },
    priority,
  );
}

/** Lays a whole table over what is registered so far. */
export function layOver<Name extends FilterName>(
  hook: Name,
  namespace: string,
  table: Registry<EntryOf<Name>>,
  priority?: number,
): void {
  addFilterByName(hook, namespace, (entries: object) => ({ ...entries, ...table }), priority);
}

/** Lays a whole table under all others: whoever registers one of its keys, before or after, has the entry that counts. */
export function layUnder<Name extends FilterName>(
  hook: Name,
  namespace: string,
  table: Registry<EntryOf<Name>>,
): void {
  addFilterByName(hook, namespace, (entries: object) => ({ ...table, ...entries }));
}

export const readRegistry = <Name extends FilterName>(
  hook: Name,
  start: Registry<EntryOf<Name>> = {},
): Registry<EntryOf<Name>> => gatherByName(hook, start);
