import isPlainObject from 'lodash/isPlainObject';
import { isValidElement } from 'react';
import { defaultHooks } from './bus';
import type { FilterName, Filters } from './points';
import { useRedraws } from './redraws';

/**
 * The React Compiler calls a plain function again only when its arguments have changed, and a hook at each drawing.
 * These hooks are for what changes without a word: filters, settings, and rules that read them.
 */

/** Calls a plain function at each drawing of the component, and draws it again after `drawAnew`. */
export function useFresh<T>(read: () => T): T {
  'use no memo';
  useRedraws();
  return read();
}

function copyOf<T>(value: T): T {
  if (Array.isArray(value)) return [...value] as T;
  return isPlainObject(value) && !isValidElement(value) ? { ...value } : value;
}

/** What plug-ins make of a value. They may change it in place, and the compiler passes the same one each time. */
export const useFilter = <Name extends FilterName>(
  hook: Name,
  ...[value, ...args]: Parameters<Filters[Name]>
): ReturnType<Filters[Name]> =>
  useFresh(
    () =>
      defaultHooks.applyFilters(
        hook,
        defaultHooks.hasFilter(hook) ? copyOf(value) : value,
        ...args,
      ) as ReturnType<Filters[Name]>,
  );
