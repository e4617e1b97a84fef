import { decode } from 'js-base64';

/** "gid://" in base64: its six bytes fill eight characters exactly. */
const encodedStart = 'Z2lkOi8v';

/**
 * An id as the API knows it, "gid://shopify/Product/4711", also when it comes in its older base64 form; with
 * `numeric` only its last part, "4711". Whatever is no such id comes back unchanged.
 */
export function shopifyIdHelper<T>(id: T, numeric = false): T | string {
  if (typeof id !== 'string') return id;
  const globalId = id.startsWith(encodedStart) ? decode(id) : id;
  if (!numeric || !globalId.startsWith('gid://')) return globalId;
  const [path = ''] = globalId.split('?');
  return /.*\/([A-Za-z0-9]+)/.exec(path)?.[1] ?? id;
}

/** Whether a value names a record of the shop. A single one that doesn't has the shop refuse a whole request. */
export const isShopifyId = (id: unknown): id is string =>
  typeof id === 'string' && /^gid:\/\/shopify\/\w+\/[\w-]+$/.test(id);

/** The last part of an id, as services beside the shop know the record; empty where there is none. */
export const numericId = (id: unknown): string => String(shopifyIdHelper(id ?? '', true));
