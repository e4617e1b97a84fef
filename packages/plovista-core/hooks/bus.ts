import { createHooks } from '@wordpress/hooks';

/**
 * The one hook bus of the app. Callbacks of a hook run in ascending priority, equal ones in the order they were
 * added; all of them stay in force, also those that share a namespace. The bus never waits and catches nothing:
 * a callback's pending result is the next one's value, and whoever applies an asynchronous hook awaits the last.
 */
export const defaultHooks = createHooks();

// biome-ignore lint/suspicious/noExplicitAny: each hook has its own value and arguments, known to those who use it
type Callback = (...args: any[]) => unknown;

export function addFilter(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addFilter(hook, namespace, callback, priority);
}

export function applyFilters<T>(hook: string, value: T, ...args: unknown[]): T {
  return defaultHooks.applyFilters(hook, value, ...args) as T;
}

export function addAction(hook: string, namespace: string, callback: Callback, priority = 10): void {
  defaultHooks.addAction(hook, namespace, callback, priority);
}

export function doAction(hook: string, ...args: unknown[]): void {
  defaultHooks.doAction(hook, ...args);
}
