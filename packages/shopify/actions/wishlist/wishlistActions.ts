import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { readList } from '@plovista/core/hooks/sent';
import type { ActionHandler, ActionTable, GivenParams, UnknownRecord } from '@plovista/core/types';
import { firstVariant, singleProductContext, singleProductParams } from '../../data/analytics/productParams';
import { readProduct } from '../../data/catalogue/productRecord';
import { useWishlistStore, type WishlistState } from '../../data/wishlist/wishlistStore';

interface WishlistParams {
  /** The list's name. */
  key: string;
  id?: string;
  /** Only a list counts; one that has been through templates comes as a record. */
  ids?: string[];
  /** The product, for the reports alone. */
  item?: unknown;
  sendEvent?: unknown;
}

const readParams = ({
  key = 'default',
  id,
  ids,
  item,
  sendEvent,
}: GivenParams<'ADD_WISHLIST'>): WishlistParams => ({
  key: String(key),
  id: id ? String(id) : undefined,
  ids: readList(ids),
  item,
  sendEvent,
});

/** Changes the wishlist as the parameters say. */
const onWishlist =
  (change: (wishlist: WishlistState, params: WishlistParams) => void): ActionHandler<'ADD_WISHLIST'> =>
  ({ action, params }) => {
    if (!params) throw new Error(`${action} names nothing to save or to remove`);
    change(useWishlistStore.getState(), readParams(params));
  };

/** Listeners expect the member; a wishlist has no page of its own. */
const pageId = '';

type WishlistEvent = 'wishlist.add' | 'wishlist.remove';

function report(event: WishlistEvent, analyticsEvent: string, item: unknown): void {
  const product = readProduct(item);
  const variant = firstVariant(product);
  emitEvent(event, { ...product?.node, pageId });
  analytics.track(
    analyticsEvent,
    singleProductParams(product, variant, { quantity: 1 }),
    singleProductContext(product, variant, pageId),
  );
}

function announceAll(event: WishlistEvent, { ids = [], sendEvent }: WishlistParams): void {
  if (sendEvent === false) return;
  for (const id of ids) emitEvent(event, { id, pageId });
}

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ADD_WISHLIST: { params: Partial<WishlistParams> };
    REMOVE_WISHLIST: { params: Partial<WishlistParams> };
    ADD_WISHLIST_IN_BATCH: { params: Partial<WishlistParams> };
    BATCH_REMOVE_WISHLIST: { params: Partial<WishlistParams> };
    OVERWRITE_WISHLIST: { params: Partial<WishlistParams> };
    SYNC_WISHLIST: object;
  }
  interface Events {
    'wishlist.add': (item: UnknownRecord) => void;
    'wishlist.remove': (item: UnknownRecord) => void;
  }
}

/** What the shopper saves for later. A plug-in that keeps the wishlist elsewhere registers these names itself. */
export const wishlistActions: ActionTable = {
  ADD_WISHLIST: onWishlist((wishlist, { key, id, item }) => {
    report('wishlist.add', 'product_added_to_wishlist', item);
    if (id) wishlist.addToWishlist(key, id);
  }),
  REMOVE_WISHLIST: onWishlist((wishlist, { key, id, item }) => {
    if (!id) return;
    report('wishlist.remove', 'product_removed_from_wishlist', item);
    wishlist.removeFromWishlist(key, id);
  }),
  ADD_WISHLIST_IN_BATCH: onWishlist((wishlist, params) => {
    announceAll('wishlist.add', params);
    wishlist.addToWishlistInBatch(params.key, params.ids);
  }),
  BATCH_REMOVE_WISHLIST: onWishlist((wishlist, params) => {
    announceAll('wishlist.remove', params);
    wishlist.removeFromWishlistInBatch(params.key, params.ids);
  }),
  OVERWRITE_WISHLIST: onWishlist((wishlist, { key, ids }) => {
    if (ids) wishlist.replaceWishlist(key, ids);
  }),
  /** For a plug-in that keeps the wishlist on a server. */
  SYNC_WISHLIST: () => undefined,
};
