import { isRecord } from '@plovista/platform/isRecord';
import type { FilterCallback, FilterName, Filters } from './points';

// biome-ignore lint/suspicious/noExplicitAny: each hook has its own value and arguments, known to those who use it
type Callback = (...args: any[]) => any;

interface Handler {
  callback: Callback;
  namespace: string;
  priority: number;
  /** Tells which of two with the same priority was added first. */
  number: number;
}

/** The callbacks of each hook in the order in which they run. When one comes or goes, the hook gets another list. */
type Hooks = Map<string, readonly Handler[]>;

const filters: Hooks = new Map();
const actions: Hooks = new Map();
let added = 0;

const addTo =
  (hooks: Hooks) =>
  (hook: string, namespace: string, callback: Callback, priority = 10): void => {
    if (typeof callback !== 'function') {
      // Downloaded code may bring anything, and the hook would fail for all.
      console.error(`"${namespace}" brought no function for the hook "${hook}"`);
      return;
    }
    const handlers = hooks.get(hook) ?? [];
    const at = handlers.findLastIndex((other) => other.priority <= priority) + 1;
    const handler = { callback, namespace, priority, number: added++ };
    hooks.set(hook, [...handlers.slice(0, at), handler, ...handlers.slice(at)]);
  };

const removeFrom =
  (hooks: Hooks) =>
  (hook: string, namespace: string): void => {
    const kept = hooks.get(hook)?.filter((handler) => handler.namespace !== namespace);
    if (kept) hooks.set(hook, kept);
  };

const isAfter = (one: Handler, other: Handler): boolean =>
  one.priority > other.priority || (one.priority === other.priority && one.number > other.number);

/** A callback may add and remove others. The hook then goes on in the new list, after the last one that ran. */
function run(hooks: Hooks, hook: string, call: (callback: Callback) => void, last?: Handler): void {
  const handlers = hooks.get(hook) ?? [];
  for (const handler of handlers) {
    if (last && !isAfter(handler, last)) continue;
    call(handler.callback);
    if (hooks.get(hook) !== handlers) {
      run(hooks, hook, call, handler);
      return;
    }
  }
}

/** For names that are put together while the app runs, or come from a page, a setting or downloaded code. */
export const addFilterByName = addTo(filters);

export function applyFiltersByName<T>(hook: string, value: T, ...args: unknown[]): T {
  let result = value;
  run(filters, hook, (callback) => {
    result = callback(result, ...args);
  });
  return result;
}

const isRegistry = (value: unknown): boolean => isRecord(value) && !(value instanceof Promise);

const reported = new WeakSet<Callback>();

/**
 * Applies a filter that gathers what everybody brings. Downloaded code does so too: a callback that fails, or gives
 * something else than the record, costs only what it was to bring. It is reported once.
 */
export function gatherByName<T extends object>(hook: string, start: T): T {
  let result = start;
  run(filters, hook, (callback) => {
    try {
      const next: unknown = callback(result);
      if (!isRegistry(next)) throw new Error(`It gave ${next}`);
      result = next as T;
    } catch (error) {
      if (!reported.has(callback)) console.error(`A callback of "${hook}" failed`, error);
      reported.add(callback);
    }
  });
  return result;
}

export const addFilter: <Name extends FilterName>(
  hook: Name,
  namespace: string,
  callback: FilterCallback<Name>,
  priority?: number,
) => void = addFilterByName;

export const applyFilters = applyFiltersByName as <Name extends FilterName>(
  hook: Name,
  ...given: Parameters<Filters[Name]>
) => ReturnType<Filters[Name]>;

export const addAction = addTo(actions);

export function doAction(hook: string, ...args: unknown[]): void {
  run(actions, hook, (callback) => callback(...args));
}

/**
 * The one hook bus of the app. Callbacks of a hook run in ascending priority, equal ones in the order they were
 * added; all of them stay in force, also those that share a namespace. The bus never waits and catches nothing:
 * a callback's pending result is the next one's value, and whoever applies an asynchronous hook awaits the last.
 */
export const defaultHooks = {
  filters,
  addFilter: addFilterByName,
  applyFilters: applyFiltersByName,
  hasFilter: (hook: string) => Boolean(filters.get(hook)?.length),
  removeFilter: removeFrom(filters),
  addAction,
  doAction,
  removeAction: removeFrom(actions),
};
