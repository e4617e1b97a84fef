import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { createPageStateStore } from '@plovista/core/state/pageState';
import { directShop } from '../../../testing/directShop';
import type { CartPayload, ShopifyCart } from '../../client/documents/types';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { joinSteps, validateAndSaveCart } from '../change/cartAnswers';
import { manageShopifyCartMutation } from '../change/changeInTurn';
import { noteCheckout } from '../past/soldCarts';
import { convertCartShippingAddressToLegacy } from '../shown/legacyCart';
import { followStoredCart } from './followStoredCart';
import { clearCart, getCart, getLanguage, saveCart, shopifyCartToLegacyCart } from './storedCart';

const { getState, setState } = appStorageApi();

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
});

afterEach(() => {
  jest.restoreAllMocks();
  setState({ shopifyCart: null, language: null });
});

test('the older shape follows the cart', async () => {
  const { variantOf } = directShop();
  const shirt = variantOf('white-oxford-button-down-shirt');
  const attributes = [{ key: 'size', value: 'M' }];
  await manageShopifyCartMutation({
    lineItemsToAdd: [{ variantId: shirt.id, quantity: 2, customAttributes: attributes }],
    applyDiscountCode: 'WELCOME10',
  });
  const cart = getCart();
  const [line] = cart?.lines.nodes ?? [];
  const code = { __typename: 'DiscountCodeApplication', applicable: true, code: 'WELCOME10' };
  expect(getState().checkout).toMatchObject({
    id: cart?.id,
    webUrl: cart?.checkoutUrl,
    requiresShipping: true,
    totalPrice: cart?.estimatedCost.totalAmount,
    lineItems: {
      edges: [
        {
          node: {
            id: line?.id,
            title: shirt.product.title,
            quantity: 2,
            customAttributes: attributes,
            variant: { id: shirt.id, product: { id: shirt.product.id }, price: line?.merchandise.price },
          },
        },
      ],
    },
    discountApplications: {
      edges: [{ node: { ...code, value: { percentage: 10 }, targetSelection: 'ALL' } }],
    },
  });
  expect(shopifyCartToLegacyCart()).toEqual(getState().checkout);

  const unused = { ...cart, discountAllocations: [] };
  expect(shopifyCartToLegacyCart(unused).discountApplications.edges).toEqual([{ node: code }]);
  const automatic = { ...cart, discountCodes: [] };
  expect(shopifyCartToLegacyCart(automatic).discountApplications.edges).toEqual([]);

  saveCart(null);
  expect(getState().checkout).toMatchObject({
    id: undefined,
    requiresShipping: true,
    lineItems: { edges: [] },
  });
  clearCart();
  expect(getState().checkout).toBeNull();
});

test('delivers to the chosen address, else to the last', () => {
  const entry = (city: string, selected = false) => ({ id: city, selected, address: { city } });
  const cityOf = (...addresses: ReturnType<typeof entry>[]) =>
    convertCartShippingAddressToLegacy({ addresses });
  expect(cityOf(entry('Pune', true), entry('Agra'))).toEqual({ city: 'Pune' });
  expect(cityOf(entry('Pune'), entry('Agra'))).toEqual({ city: 'Agra' });
  expect(cityOf()).toEqual({});
  expect(convertCartShippingAddressToLegacy()).toBeUndefined();
});

test.each([
  [undefined, 'EN'],
  ['fr', 'FR'],
  ['en-GB', 'EN'],
  ['pt-BR', 'PT_BR'],
  ['zh-Hant-TW', 'ZH_TW'],
  ['zz', undefined],
])('the cart speaks the shopper’s language, or what comes near it: %s', (language, code) => {
  setState({ language });
  expect(getLanguage()).toBe(code);
});

describe('an answer', () => {
  const cartWith = (nodes: unknown[], id = 'cart') => ({ id, lines: { nodes } }) as unknown as ShopifyCart;
  const bag = cartWith([
    { id: 'line', quantity: 1, attributes: [], merchandise: { product: { variants: { edges: [] } } } },
  ]);
  const done = (cart: ShopifyCart): CartPayload => ({ cart, userErrors: [] });
  const refused = (field: string[]): CartPayload => ({
    cart: null,
    userErrors: [{ code: 'INVALID', field, message: 'No' }],
  });
  const empty = cartWith([]);

  beforeEach(() => {
    jest.spyOn(console, 'error').mockImplementation();
  });

  test.each([
    ['the last line removed', { cartLinesRemove: done(empty) }, true, null, true],
    ['the last line removed from a cart that is kept', { cartLinesRemove: done(empty) }, false, empty, true],
    ['a removal refused', { cartLinesRemove: refused(['lineIds', '0']) }, true, bag, true],
    ['the cart refused', { cartLinesRemove: refused(['cartId']) }, true, bag, false],
    ['an address', { cartDeliveryAddressesAdd: done(empty) }, true, bag, true],
  ])('%s', async (_name, answer, deleteWhenEmpty, stored, isCartValid) => {
    setState({ shopifyCart: bag });
    expect(await validateAndSaveCart(answer, deleteWhenEmpty)).toMatchObject({ isCartValid });
    expect(getCart()).toEqual(stored);
  });

  test('tells all refusals, and the cart of the last step that went through', () => {
    const line = refused(['lines', '0']);
    const answer = { cartLinesAdd: line, cartAttributesUpdate: done(bag), cartNoteUpdate: refused(['note']) };
    expect(joinSteps(answer)).toEqual({
      cart: bag,
      userErrors: [
        { code: 'INVALID', field: ['lines', '0'], message: 'No', step: 'cartLinesAdd' },
        { code: 'INVALID', field: ['note'], message: 'No', step: 'cartNoteUpdate' },
      ],
    });
  });
});

test('an open page of the bag shows no longer what another phone has bought', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { shop, variantOf } = directShop();
  const page = createPageStateStore({ pageId: 'cartPageCheckout' })().getState;
  followStoredCart();
  const { id } = variantOf('silk-knit-tie');
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: id, quantity: 1 }] });
  const cart = getCart();
  expect(page().blockData).toEqual(cart);
  if (cart) noteCheckout(cart);
  shop.carts.clear();
  const [line] = cart?.lines.nodes ?? [];
  await manageShopifyCartMutation({ lineItemsToRemove: [String(line?.id)] });
  expect(getCart()).toBeNull();
  expect(page().blockData).toBeNull();
});
