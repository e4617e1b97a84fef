import { type Arguments, type FieldTree, variable } from './fieldTree';

/** Selections that many trees share. Each use gets a record of its own, since plug-ins change trees in place. */

export const leaves = (...names: string[]): FieldTree =>
  Object.fromEntries(names.map((name) => [name, true]));

export const money = () => leaves('amount', 'currencyCode');

export const moneyFields = (...names: string[]): FieldTree =>
  Object.fromEntries(names.map((name) => [name, money()]));

/** The image as it was uploaded, under a name of its own beside a resized `url`. */
export const originalUrl = (): FieldTree => ({ __aliasFor: 'url', __args: { transform: {} } });

export const resizedUrl = (transform: { maxWidth?: number; maxHeight?: number }): FieldTree => ({
  __args: { transform },
});

export const pageInfo = () => leaves('hasNextPage', 'hasPreviousPage');

/** A metafield's value, read under an alias. */
export const metafield = (namespace: string, key: string): FieldTree => ({
  __aliasFor: 'metafield',
  __args: { key, namespace },
  value: true,
});

/** The arguments that name one item: its id when it is known, else its handle. */
export const idOrHandle = (id: unknown, handle: unknown): Arguments =>
  id ? { id: variable('ID', id) } : { handle: variable('String', handle) };
