import compact from 'lodash/compact';

/**
 * What a template makes of a list: a record with the positions as keys. Where one tag names a list of the data, that
 * list itself arrives, so there is nothing to rely on but the entries.
 */
export type ListAttribute<T> = object & { readonly [position: number]: T };

/** Gives the list back. */
export const toList = <T>(list: ListAttribute<T> | null | undefined): T[] => Object.values(list ?? {});

/** The entries of a list that the shop's editors keep, who may have left one empty. */
export const entriesOf = <T extends object | string>(list: ListAttribute<T | null> | null | undefined): T[] =>
  compact(toList(list));
