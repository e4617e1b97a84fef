import { applyFilters, defaultHooks } from '../hooks/bus';
import type { UnknownRecord } from '../types';
import { allowedName, TemplateError } from './interpreter/access';
import type { Names } from './interpreter/scope';
import { standardNames } from './standardNames';

declare module '../hooks/points' {
  interface Filters {
    'parse-helper-functions': (names: UnknownRecord) => UnknownRecord;
  }
}

const hook = 'parse-helper-functions';

/** Looks a name up. It fails when there is none. */
export type ReadName = (names: Names) => unknown;

export interface NameTable {
  /** Whether the filter got new callbacks since the last call, so that templates have to be compiled anew. */
  refresh(data: UnknownRecord): boolean;
  reader(name: string): ReadName;
}

/**
 * Knows where templates find their names: first what the callbacks of the filter `parse-helper-functions` add, then
 * the data, then the built-in helpers, then JavaScript's own.
 *
 * The filter takes longer than all templates of a block together. So it runs when its callbacks have changed, to learn
 * which names they add: a function that comes back the same twice is kept, any other value is asked for again by each
 * call of `parse` that has a template which names it.
 */
export function createNameTable(builtIns: UnknownRecord): NameTable {
  let callbacks: unknown;
  let kept: UnknownRecord = {};
  let varying = new Set<string>();

  const merge = (data: UnknownRecord) => Object.assign({}, builtIns, data);

  const readExtended = (names: Names, name: string): unknown => {
    names.extended ??= applyFilters(hook, merge(names.data));
    if (Object.hasOwn(names.extended, name)) return names.extended[name];
    throw new TemplateError(`"${name}" is not defined`);
  };

  const learn = (data: UnknownRecord) => {
    const before = merge(data);
    const first = applyFilters(hook, merge(data));
    const second = applyFilters(hook, merge(data));
    const added = Object.keys(first).filter((name) => first[name] !== before[name] || !(name in before));
    const isKept = (name: string) => typeof first[name] === 'function' && first[name] === second[name];
    kept = Object.fromEntries(added.filter(isKept).map((name) => [name, first[name]]));
    varying = new Set(added.filter((name) => !isKept(name)));
  };

  /** For names that the data lacks, or holds without a value. */
  const readElsewhere = (names: Names, name: string): unknown => {
    for (const record of [names.data, builtIns, standardNames]) {
      if (Object.hasOwn(record, name)) return record[name];
    }
    return readExtended(names, name);
  };

  return {
    refresh(data) {
      const current = defaultHooks.filters.get(hook);
      if (current === callbacks) return false;
      callbacks = current;
      try {
        learn(data);
      } catch (error) {
        // Templates are evaluated while screens are drawn. Now only those fail that need a name of the callbacks.
        console.error(`A callback of "${hook}" failed`, error);
      }
      return true;
    },

    reader(name) {
      allowedName(name);
      if (Object.hasOwn(kept, name)) {
        const value = kept[name];
        return () => value;
      }
      if (varying.has(name)) return (names) => readExtended(names, name);
      // Every record inherits a few names, such as "toString", which are not its data.
      if (name in Object.prototype) return (names) => readElsewhere(names, name);
      return (names) => names.data[name] ?? readElsewhere(names, name);
    },
  };
}
