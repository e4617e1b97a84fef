import { addFilter, applyFilters } from '../hooks/bus';

export type Registry<T> = Record<string, T>;

/**
 * A registry is a hook whose callbacks write entries into the map they receive, so the callback that runs last
 * wins a key. Reading it runs every registration again on a new map.
 */
export function writeEntry<T>(hook: string, namespace: string, key: string, entry: T, priority = 10): void {
  addFilter(
    hook,
    namespace,
    (entries: Registry<T>) => {
      entries[key] = entry;
      return entries;
    },
    priority,
  );
}

/** Lays a whole table over what is registered so far. */
export function layOver<T>(hook: string, namespace: string, table: Registry<T>, priority?: number): void {
  addFilter(hook, namespace, (entries: Registry<T>) => ({ ...entries, ...table }), priority);
}

/** Lays a whole table under all others: whoever registers one of its keys, before or after, has the entry that counts. */
export function layUnder<T>(hook: string, namespace: string, table: Registry<T>): void {
  addFilter(hook, namespace, (entries: Registry<T>) => ({ ...table, ...entries }));
}

export function readRegistry<T>(hook: string): Registry<T> {
  return applyFilters<Registry<T>>(hook, {});
}
