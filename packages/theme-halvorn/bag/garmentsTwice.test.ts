import { handleAction } from '@plovista/app/actions/handleAction';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { addBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { bagActions } from './actions/bagActions';
import { attributeOf } from './rules/lineAttributes';
import { resizeBag } from './rules/resizeBag';

const shop = openShop({ ...cartActions, ...bagActions });

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  addBagRule('sizes', { about: 'sizes', rule: resizeBag });
});
afterEach(() => jest.restoreAllMocks());

/** Puts chinos with a design of this name into the bag, as a tap on their page does. */
async function add(name: string): Promise<unknown> {
  const { product, id, title, selectedOptions } = shop.variantOf('garment-dyed-casual-chinos');
  const { tags, productType } = product;
  const size = selectedOptions.find((option) => option.name === 'Size')?.value;
  const pageState = {
    isSizeSaved: true,
    selectedSize: size,
    productAttributes: { name },
    variant: { node: { id, title, selectedOptions: [...selectedOptions] } },
  };
  const run = (action: ActionRecord): Promise<UnknownRecord> =>
    handleAction(action, { pageState, appStorageState: appStorageApi().getState() }) as never;
  const node = { id: product.id, title: product.title, tags: [...tags], productType };
  const params = { product: { node }, onAction: run };
  return (await run({ action: 'HVN_CUSTOM_ADD_TO_CART', params })).status;
}

const designs = () => getCart()?.lines.nodes.map(({ attributes }) => attributeOf(attributes, 'name'));

test('chinos that are added again after a lost answer are there once', async () => {
  await shop.fillBag('silk-knit-tie');
  for (const sent of ['CartManage(', 'CurrentCart(']) shop.loseAnswers(Number.POSITIVE_INFINITY, sent);
  expect(await add('First')).toBe('fail');
  shop.backend.faults.length = 0;
  expect(await add('First')).toBe('success');
  expect(designs()).toEqual([undefined, 'First']);
});

test('chinos that were bought on another phone, with more of them, do not come back', async () => {
  await shop.login();
  await add('First');
  const own = getCart();
  await add('Second');
  expect(designs()).toEqual(['First', 'Second']);
  const address = { firstName: 'A', lastName: 'M', address1: 'Road 1', city: 'Pune', zip: '411001' };
  const form = { ...address, email: 'arjun@halvorn.example', phone: '+919000000001' };
  const body = new URLSearchParams(form).toString();
  await fetch(getCart()?.checkoutUrl ?? '', { method: 'POST', body, redirect: 'manual' });
  saveCart(own);
  await manageShopifyCartMutation({
    lineItemsToAdd: [{ variantId: shop.variantOf('silk-knit-tie').id, quantity: 1 }],
  });
  expect(designs()).toEqual([undefined]);
});
