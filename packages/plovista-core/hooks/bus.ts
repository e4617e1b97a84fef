import { createHooks } from '@wordpress/hooks';
import type { FilterCallback, FilterName, Filters } from './points';

/**
 * The one hook bus of the app. Callbacks of a hook run in ascending priority, equal ones in the order they were
 * added; all of them stay in force, also those that share a namespace. The bus never waits and catches nothing:
 * a callback's pending result is the next one's value, and whoever applies an asynchronous hook awaits the last.
 */
export const defaultHooks = createHooks();

// biome-ignore lint/suspicious/noExplicitAny: each hook has its own value and arguments, known to those who use it
type Callback = (...args: any[]) => unknown;

/** For names that are put together while the app runs, or come from a page, a setting or downloaded code. */
export function addFilterByName(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addFilter(hook, namespace, callback, priority);
}

export function applyFiltersByName<T>(hook: string, value: T, ...args: unknown[]): T {
  return defaultHooks.applyFilters(hook, value, ...args) as T;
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
  return defaultHooks.applyFilters(hook, ...given) as ReturnType<Filters[Name]>;
}

export function addAction(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addAction(hook, namespace, callback, priority);
}

export function doAction(hook: string, ...args: unknown[]): void {
  defaultHooks.doAction(hook, ...args);
}
