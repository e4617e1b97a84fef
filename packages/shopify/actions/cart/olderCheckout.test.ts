import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionHandler } from '@plovista/core/types';
import { registerShopifyDataSource } from '../../data/ShopifyDataSource';
import { configureShop } from '../../testing/configureShop';
import { fakeStorefront } from '../../testing/fakeStorefront';
import { cartActions } from './cartActions';
import { autoSelectShippingMethod, manageCart } from './olderCheckout';

const dispatched: unknown[] = [];
const handlers: Record<string, ActionHandler | undefined> = cartActions;
const run = (action: string) =>
  handlers[action]?.(
    { action },
    {
      async handleAction({ action: name, pageId, pageData, params }) {
        dispatched.push(pageData ?? pageId ?? params?.title ?? name);
        return undefined;
      },
      coreDispatch: ({ name = '', value }) => storeAnyway({ [name]: value }),
    },
  );

beforeAll(registerShopifyDataSource);
beforeEach(() => {
  dispatched.length = 0;
  jest.spyOn(analytics, 'track').mockImplementation();
});

const edges = [{ node: { id: 'line', quantity: 2, variant: { id: 'shirt' } } }];

test('the payment page gets the customer’s token in a header', async () => {
  appStorageApi().setState({ checkout: {}, user: {} });
  await run('OPEN_CHECKOUT');
  storeAnyway({ checkout: { lineItems: { edges: [{ node: { quantity: 0 } }] } } });
  await run('OPEN_CHECKOUT');
  storeAnyway({ checkout: { webUrl: 'https://pay.example', lineItems: { edges } } });
  await run('OPEN_CHECKOUT');
  storeAnyway({ user: { accessToken: 'secret' }, buy_now_cart: { id: 'unpaid' } });
  await run('OPEN_CHECKOUT');
  const uri = 'https://pay.example';
  expect(dispatched).toEqual([
    'Cart is empty',
    'Everything in your bag is out of stock',
    { source: { uri } },
    { source: { uri, headers: { 'X-Shopify-Customer-Access-Token': 'secret' } } },
  ]);
  // Else its order would count as that of the single product, and leave the bag full.
  expect(appStorageApi().getState().buy_now_cart).toBeNull();
});

const answerWith = (data: object) => fakeStorefront(() => ({ data: { ...data } }), { isInSchema: false });

test('a bag stays when no checkout comes of it', async () => {
  const bag = { id: 'bag' };
  const lines = { edges: [{ node: { quantity: 2, merchandise: { id: 'shirt' } } }] };
  storeAnyway({ checkout: bag, cart: { lines } });
  const requests = answerWith({});
  await run('MIGRAGE_CART');
  expect(appStorageApi().getState().checkout).toBe(bag);
  expect(requests[0]?.variables).toEqual({ input: { lineItems: [{ variantId: 'shirt', quantity: 2 }] } });

  const checkout = { id: 'new' };
  answerWith({ checkoutCreate: { checkout } });
  await run('MIGRAGE_CART');
  expect(appStorageApi().getState().checkout).toEqual(checkout);
  expect(dispatched).toEqual(['Something went wrong', 'Cart Mirgrated', 'CHOOSE_ADDRESS']);
});

test.each([
  ['leaves a line out', { quantity: 0, product: { id: 'line' } }, []],
  [
    'adds one',
    { quantity: 1 },
    [
      ['shirt', 2],
      ['tie', 1],
    ],
  ],
])('a checkout is made anew with its change: it %s', async (_name, params, expected) => {
  const requests = answerWith({ checkoutCreate: { checkout: { id: 'new' } } });
  const cartProducts = { lines: { edges } };
  const dataSource = { source: 'shopify' };
  const checkout = await manageCart({ cartProducts, dataSource, params, selectedVariant: { id: 'tie' } });
  expect(checkout).toEqual({ id: 'new' });
  const lineItems = expected.map(([variantId, quantity]) => ({ variantId, quantity }));
  expect(requests[0]?.variables).toEqual({ input: { lineItems } });
});

test('the only way of shipping is chosen, one of several is not', async () => {
  configureShop({ auto_select_shipping_method: true });
  const choose = (...handles: string[]) => {
    const shippingRates = handles.map((handle) => ({ handle }));
    answerWith({
      node: { availableShippingRates: { ready: true, shippingRates } },
      checkoutShippingLineUpdate: { checkout: { id: 'new' } },
    });
    return autoSelectShippingMethod({ id: 'new' });
  };
  expect([await choose('post'), await choose('post', 'courier')]).toEqual([true, false]);
});
