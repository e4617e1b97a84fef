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
export function layOver<T>(hook: string, namespace: string, table: Registry<T>): void {
  addFilter(hook, namespace, (entries: Registry<T>) => ({ ...entries, ...table }));
}

export function readRegistry<T>(hook: string): Registry<T> {
  return applyFilters<Registry<T>>(hook, {});
}
