import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { encode } from 'js-base64';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { cartHelpers, setCheckoutId } from './cartHelpers';

jest.mock('../requests/runShopifyMethod');
const runMethod = jest.mocked(runShopifyMethod);

const { getCartSum, hasVariantInCart, getCartTotalItemsCount, saveCart } = cartHelpers;

const shirt = 'gid://shopify/ProductVariant/1';
const polo = 'gid://shopify/ProductVariant/2';

const currentCart = {
  id: 'gid://shopify/Checkout/1',
  totalPrice: { amount: '100.00' },
  lineItems: {
    edges: [
      {
        node: {
          id: 'line-1',
          quantity: 3,
          variant: {
            id: shirt,
            price: { amount: '10.00' },
            product: { id: 'p1', title: 'Shirt', tags: ['new'], collections: { edges: [] } },
          },
        },
      },
    ],
  },
};

const added = { variantId: polo, quantity: 2, variant: { node: { price: { amount: '15.50' } } } };
const oneLess = { id: 'line-1', variantId: shirt, quantity: 1 };

beforeAll(() => appStorageRestored);

afterEach(() => {
  jest.clearAllMocks();
  appStorageApi().setState({ user: {}, checkout: {}, checkout_items_count: undefined, shopifyCart: null });
});

it('tells what the cart will be worth', () => {
  expect(getCartSum({ currentCart, lineItemsToAdd: [added], lineItemsToUpdate: [oneLess] })).toBe(111);
  expect(getCartSum({ lineItemsToAdd: [added] })).toBe(31);
  expect(getCartSum({ currentCart, lineItemsToUpdate: [{ id: 'gone', quantity: 1 }] })).toBeNaN();
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(getCartSum({ currentCart, lineItemsToAdd: [{ quantity: 1 }] })).toBeUndefined();
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

it('finds a variant in the cart or in the change', () => {
  expect(hasVariantInCart({ currentCart }, encode(shirt))).toBe(currentCart.lineItems.edges[0]);
  expect(hasVariantInCart({ currentCart, lineItemsToAdd: [added] }, polo)).toBe(added);
  expect(hasVariantInCart({ currentCart }, polo)).toBeUndefined();
  const takenOut = { ...oneLess, quantity: 0 };
  expect(hasVariantInCart({ currentCart, lineItemsToUpdate: [takenOut] }, shirt)).toBe(false);
});

it('counts the items of the stored cart, whatever cart it is given', () => {
  expect(getCartTotalItemsCount({ totalQuantity: 9 })).toBe(0);
  storeAnyway({ shopifyCart: { totalQuantity: 4 } });
  expect(getCartTotalItemsCount()).toBe(4);
});

it('stores an older checkout without its bulk, and none without an id or lines', async () => {
  await saveCart({ ...currentCart, id: undefined });
  await expect(saveCart({ id: '1' })).rejects.toThrow();
  expect(appStorageApi().getState().checkout).toEqual({});

  await saveCart(currentCart);
  const { checkout, checkout_items_count } = appStorageApi().getState();
  expect(checkout_items_count).toBe(3);
  expect(checkout).toMatchObject({
    id: currentCart.id,
    lineItems: { edges: [{ node: { variant: { id: shirt, product: { id: 'p1', title: 'Shirt' } } } }] },
  });
  expect(JSON.stringify(checkout)).not.toMatch(/tags|collections/);
  expect(currentCart.lineItems.edges[0]?.node.variant.product.tags).toEqual(['new']);
});

it('takes over a checkout, as the shopper’s own when somebody is logged in', async () => {
  runMethod.mockResolvedValueOnce({ node: currentCart });
  await expect(setCheckoutId('1')).resolves.toBe(currentCart);
  expect(runMethod).toHaveBeenLastCalledWith('checkoutById', '1');
  expect(appStorageApi().getState().checkout).toMatchObject({ id: currentCart.id });

  appStorageApi().setState({ user: { accessToken: 'token' } });
  runMethod.mockResolvedValueOnce({ checkoutCustomerAssociateV2: { checkout: currentCart } });
  await expect(setCheckoutId('1')).resolves.toBe(currentCart);
  const failure = new Error('offline');
  runMethod.mockRejectedValueOnce(failure);
  await expect(setCheckoutId('1')).resolves.toBe(failure);
  expect(runMethod).toHaveBeenLastCalledWith('checkoutCustomerAssociateV2', {
    checkoutId: '1',
    customerAccessToken: 'token',
  });
});
