import { getCart } from '../../data/cart/stored/storedCart';
import { openShop } from '../../testing/openShop';
import { cartActions } from '../cart/cartActions';
import { catalogueActions } from './catalogueActions';

const shop = openShop({ ...cartActions, ...catalogueActions });
const tie = 'silk-knit-tie';
const gone = ['gid://shopify/ProductVariant/1', 'gid://shopify/ProductVariant/2'];

test.each<[string, string[], string, string]>([
  ['brings the others', [tie], 'success', 'Some of these products are no longer available'],
  ['brings nothing when that is all', [], 'error', 'This is no longer available'],
])('a link to a bag with garments that left the shop %s, and says so', async (_, left, status, said) => {
  const variantIds = [...gone, ...left.map((handle) => shop.variantOf(handle).id)];
  const lineItemsToAdd = variantIds.map((variantId) => ({ variantId, quantity: 2 }));
  expect(await shop.run({ action: 'OPEN_CART', params: { lineItemsToAdd } })).toMatchObject({ status });
  const bag = getCart()?.lines.nodes.map(({ merchandise, quantity }) => [
    merchandise.product.handle,
    quantity,
  ]);
  expect(bag ?? []).toEqual(left.map((handle) => [handle, 2]));
  expect(shop.messages()).toEqual([said]);
  expect(shop.dispatched.at(-1)).toMatchObject({ pageId: 'cartPageCheckout' });
});
