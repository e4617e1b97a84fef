import { analytics } from '@plovista/core/analytics/analytics';
import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionHandler, ActionTable, UnknownRecord } from '@plovista/core/types';
import { firstVariant, singleProductContext, singleProductParams } from '../../data/analytics/productParams';
import { readProduct } from '../../data/catalogue/productRecord';

/** An older list of products kept on the phone. The remote configuration says where it stands. */
const inSavedProducts = (methodName: string, params: UnknownRecord) =>
  runDataSource({ dataSource: { source: 'savedProducts' } }, { methodName, params });

const saveItem: ActionHandler<'SAVE_ITEM'> = async ({ params = {} }, { pageState }) => {
  const pageId = pageState?.pageId;
  const item = readProduct(params.item);
  emitEvent('wishlist.add', { ...readProduct(params.product)?.node, ...item?.node, pageId });
  analytics.track(
    'product_added_to_wishlist',
    singleProductParams(item),
    singleProductContext(item, undefined, { pageId }),
  );
  await inSavedProducts('saveItem', params);
};

const removeItem: ActionHandler<'REMOVE_ITEM'> = async ({ params = {} }, { pageState }) => {
  const pageId = pageState?.pageId;
  const item = readProduct(params.item);
  const variant = firstVariant(item);
  emitEvent('wishlist.remove', {
    category: '',
    action: 'REMOVE_ITEM',
    productName: item?.node.title,
    variantId: variant?.node?.id,
    pageId,
  });
  analytics.track(
    'product_removed_from_wishlist',
    singleProductParams(item, variant, { quantity: 1 }),
    singleProductContext(item, variant, pageId),
  );
  await inSavedProducts('removeItem', params);
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    SAVE_ITEM: { params?: { item?: unknown; product?: unknown } };
    REMOVE_ITEM: { params?: { item?: unknown } };
  }
}

export const savedItemActions: ActionTable = {
  SAVE_ITEM: saveItem,
  REMOVE_ITEM: removeItem,
};
