import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';

/**
 * The saved cart of which this phone lacks nothing: it holds that cart, or has since gone on to another one. It outlives
 * the app, so that a cart which could not be saved is never taken for an outdated one.
 */
interface KnownCart {
  customerId: string;
  /** Null when nothing was saved. */
  cartId: string | null;
}

const key = 'halvorn-known-cart';

/** Nothing when there is none, or when it was another customer's. */
export async function readKnownCartId(customerId: string): Promise<string | null | undefined> {
  const known = await simpleLocalStore.get<KnownCart>(key);
  return known?.customerId === customerId ? known.cartId : undefined;
}

export const keepKnownCartId = (customerId: string, cartId: string | null): Promise<void> =>
  simpleLocalStore.save(key, { customerId, cartId } satisfies KnownCart);

export const forgetKnownCartId = (): Promise<void> => simpleLocalStore.delete(key);
