/*
 * Runs cart and catalogue actions against an opened test shop, to hold which products can be
 * bought only on their own page and what links, lists and quick views do with them. The first test
 * asks needsPage directly. The others send an action through shop.run, then compare what the
 * stored cart holds with what the shop dispatched or said.
 */
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { catalogueActions } from '@plovista/shopify/actions/catalogue/catalogueActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { needsPage } from '@plovista/shopify/data/catalogue/needsPage';
import { openShop } from '@plovista/shopify/testing/openShop';
import { activateProduct } from './activateProduct';
import { loadProduct } from './testing/loadProduct';

const shop = openShop({ ...cartActions, ...catalogueActions });
beforeAll(activateProduct);

test.each([
  ['white-oxford-button-down-shirt', true],
  ['garment-dyed-casual-chinos', true],
  ['sky-blue-everyday-oxford-shirt', false],
  ['silk-knit-tie', false],
  ['gift-card', false],
  ['home-visit', false],
  ['the-outfit-membership', false],
])('%s is bought on its own page alone: %p', async (handle, expected) => {
  expect(needsPage((await loadProduct(shop, handle)).node)).toBe(expected);
});

test('a link to a filled bag leads to the page of what is made to measure, which asks for the size', async () => {
  const [shirt, tie] = ['white-oxford-button-down-shirt', 'silk-knit-tie'].map(shop.variantOf);
  const lineItemsToAdd = [shirt, tie].map((variant) => ({ variantId: variant?.id ?? '', quantity: 1 }));
  await shop.run({ action: 'OPEN_CART', params: { lineItemsToAdd } });
  // Comparing the whole list of ids proves two things at once: the tie went in, and the shirt that
  // came before it in the link stayed out.
  expect(getCart()?.lines.nodes.map(({ merchandise }) => merchandise.id)).toEqual([tie?.id]);
  expect(shop.dispatched.at(-1)).toMatchObject({
    pageId: 'productDetail',
    params: { productId: shirt?.product.id },
  });
});

test('of several that are made to measure, none is left out of the list that the link leads to', async () => {
  const handles = ['white-oxford-button-down-shirt', 'garment-dyed-casual-chinos', 'silk-knit-tie'];
  const [shirt, chinos, tie] = handles.map(shop.variantOf);
  // The shirt is named twice, so that the list at the end also proves that a repeated product is
  // shown once.
  const lineItemsToAdd = [shirt, chinos, tie, shirt].map((variant) => ({ variantId: variant?.id ?? '' }));
  await shop.run({ action: 'OPEN_CART', params: { lineItemsToAdd } });
  expect(getCart()?.lines.nodes.map(({ merchandise }) => merchandise.id)).toEqual([tie?.id]);
  expect(shop.messages()).toEqual(['Please select a product variant']);
  const page = shop.dispatched.find(({ pageId }) => pageId === 'productByTags');
  // The dispatched params are run as a real query, so the test holds which products the customer
  // gets to see and not how the params are written.
  const listed = await shop.client().products(page?.params);
  expect(listed.data.data?.products.edges.map(({ node }) => node.id)).toEqual([
    shirt?.product.id,
    chinos?.product.id,
  ]);
});

test('while the shop does not say what a link has named, nothing of it gets into the bag', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // The bag is filled before the fault is set, so the fault can't touch this step. One line at the
  // end then means that the bag is as it was.
  await shop.fillBag('silk-knit-tie');
  shop.backend.faults.push({ match: 'graphql', sent: 'variantsByIds', status: 503 });
  const { id: variantId } = shop.variantOf('white-oxford-button-down-shirt');
  await shop.run({ action: 'OPEN_CART', params: { lineItemsToAdd: [{ variantId, quantity: 1 }] } });
  expect(getCart()?.lines.nodes).toHaveLength(1);
  expect(shop.messages()).toEqual(['Something went wrong']);
  expect(shop.dispatched.at(-1)).toMatchObject({ pageId: 'cartPageCheckout' });
});

test('no list puts what is made to measure into the bag, nor opens its quick view', async () => {
  const product = await loadProduct(shop, 'white-oxford-button-down-shirt');
  await shop.run({ action: 'ADD_TO_CART', params: { product, fromList: true } });
  // This counts on a bag that earlier tests have not left filled.
  expect(getCart()).toBeFalsy();
  await shop.run({ action: 'OPEN_PRODUCT_DETAIL_QUICK_ADD', params: { pageData: product } });
  expect(shop.dispatched.map(({ action }) => action)).toContain('OPEN_PRODUCT_DETAIL');
});
