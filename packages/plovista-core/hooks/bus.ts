import { createHooks } from '@wordpress/hooks';
import type { FilterCallback, FilterName, Filters } from './points';

/**
 * The one hook bus of the app. Callbacks of a hook run in ascending priority, equal ones in the order they were
 * added; all of them stay in force, also those that share a namespace. The bus never waits and catches nothing:
 * a callback's pending result is the next one's value, and whoever applies an asynchronous hook awaits the last.
 */
export const defaultHooks = createHooks();

const otherNames = new Map<string, string>();

/** What `defaultHooks` calls a hook or a namespace. */
export const knownAs = (name: string): string => otherNames.get(name) ?? name;

/** A hook and a namespace may have any name, but the library drops callbacks of one that is not spelled as it likes. */
function makeKnown(name: string): string {
  if (!/^[a-z][\w.-]*$/i.test(name) && !otherNames.has(name)) otherNames.set(name, `name-${otherNames.size}`);
  return knownAs(name);
}

// biome-ignore lint/suspicious/noExplicitAny: each hook has its own value and arguments, known to those who use it
type Callback = (...args: any[]) => unknown;

/** For names that are put together while the app runs, or come from a page, a setting or downloaded code. */
export function addFilterByName(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addFilter(makeKnown(hook), makeKnown(namespace), callback, priority);
}

export function applyFiltersByName<T>(hook: string, value: T, ...args: unknown[]): T {
  return defaultHooks.applyFilters(knownAs(hook), value, ...args) as T;
}

export function addFilter<Name extends FilterName>(
  hook: Name,
  namespace: string,
  callback: FilterCallback<Name>,
  priority?: number,
): void {
  addFilterByName(hook, namespace, callback, priority);
}

export function applyFilters<Name extends FilterName>(
  hook: Name,
  ...given: Parameters<Filters[Name]>
): ReturnType<Filters[Name]> {
  return defaultHooks.applyFilters(knownAs(hook), ...given) as ReturnType<Filters[Name]>;
}

export function addAction(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addAction(makeKnown(hook), makeKnown(namespace), callback, priority);
}

export function doAction(hook: string, ...args: unknown[]): void {
  defaultHooks.doAction(knownAs(hook), ...args);
}
