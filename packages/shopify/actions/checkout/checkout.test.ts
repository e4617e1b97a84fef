import { analytics } from '@plovista/core/analytics/analytics';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionHandler, UnknownRecord } from '@plovista/core/types';
import { createCheckoutSheet } from '@plovista/platform/checkoutSheet';
import { quietly } from '@plovista/platform/quietly';
import { waitFor } from '@testing-library/react-native';
import mapValues from 'lodash/mapValues';
import { signIn } from '../../../../local-backend/shopify/customers/sessions';
import { queueChange } from '../../data/cart/change/cartQueue';
import { manageShopifyCartMutation } from '../../data/cart/change/changeInTurn';
import { watchTerms } from '../../data/cart/shown/watchTerms';
import { getCart } from '../../data/cart/stored/storedCart';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { checkoutActions } from './checkoutActions';

jest.mock('@plovista/platform/checkoutSheet', () => {
  const sheet = { present: jest.fn() };
  return { createCheckoutSheet: () => sheet };
});
const present = createCheckoutSheet()?.present;

const navigationRoute = { key: 'bag-1', name: 'BlockScreen' };
const handlers: Record<string, ActionHandler> = checkoutActions;
const onPage = mapValues(
  handlers,
  (handler): ActionHandler =>
    (action, deps) =>
      handler(action, { ...deps, navigationRoute }),
);
const shop = openShop(onPage);
const track = jest.spyOn(analytics, 'track').mockImplementation();
const logged = jest.spyOn(console, 'error').mockImplementation();

const configure = (
  settings: UnknownRecord,
  advanced: UnknownRecord = { disable_shopify_checkout_sheet_kit: 1 },
) => configureShop({ enable_guest_checkout: true, advanced, ...settings });

/** What the functions of each trigger answer. */
let answers: Record<string, unknown> = {};
const asked = jest.fn();
for (const trigger of ['validate-checkout', 'before-open-checkout']) {
  plovistaFunctions.registerPlovistaFnByName({
    trigger,
    namespace: 'test',
    fn: (value: object) => {
      asked(trigger, value);
      const answer = answers[trigger];
      if (answer instanceof Error) throw answer;
      return { ...value, ...(answer as object) };
    },
  });
}

beforeEach(() => {
  jest.clearAllMocks();
  answers = {};
  configure({});
  appStorageApi().setState({ buy_now_cart: undefined, checkedOutId: undefined });
});

const someVariant = () => {
  const variants = shop.records.products.flatMap(({ variants }) => variants);
  return variants.find(({ stock }) => stock > 5)?.id ?? '';
};
const fillBag = () =>
  manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: someVariant(), quantity: 3 }] });

function logIn(): string {
  const customer = shop.records.customers[0];
  if (!customer) throw new Error('The shop has no customers');
  const { accessToken } = signIn(shop.records, customer);
  appStorageApi().setState({ user: { id: customer.id, email: customer.email, accessToken } });
  return accessToken;
}

/** What the action led to. */
async function follow(action: string, params?: UnknownRecord, pageState?: UnknownRecord) {
  shop.dispatched.length = 0;
  await shop.run({ action, params }, pageState);
  return shop.dispatched.slice(1);
}
const start = (params?: UnknownRecord, pageState?: UnknownRecord) =>
  follow('START_CHECKOUT', params, pageState);

const page = (uri: unknown, headers?: object) => ({
  action: 'OPEN_INAPP_PAGE',
  pageId: 'CheckoutPaymentWebview',
  pageData: { source: { uri, ...(headers && { headers }) } },
});
const tokenHeader = (token: string) => ({ 'X-Shopify-Customer-Access-Token': token });

describe('the checkout of the bag', () => {
  it.each([undefined, false, 'true'])(
    'is closed to guests with %p, also when their bag is empty',
    async (setting) => {
      configure({ enable_guest_checkout: setting });
      const redirectAction = { action: 'NAVIGATE_SCREEN', params: navigationRoute };
      expect(await start()).toEqual([{ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } }]);
      const loginRedirectAction = { action: 'OPEN_CART' };
      expect(await start({ loginRedirectAction })).toEqual([
        { action: 'OPEN_LOGIN_PAGE', params: { redirectAction: loginRedirectAction } },
      ]);
      expect(asked).toHaveBeenCalledTimes(2);
    },
  );

  it('needs something in the bag, and the consent of platform functions', async () => {
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Cart is empty' } }]);
    await fillBag();
    answers['validate-checkout'] = { canCheckout: false };
    expect(await start({}, { pageId: 'cart' })).toEqual([]);
    const currentCart = expect.objectContaining({ id: getCart()?.id });
    expect(asked).toHaveBeenLastCalledWith('validate-checkout', { pageId: 'cart', currentCart });
    expect(track).not.toHaveBeenCalledWith('checkout_started', expect.anything(), expect.anything());
  });

  it('sells nothing that has sold out, neither from the bag nor at once', async () => {
    await shop.fillBag('silk-knit-tie');
    await shop.sellOut('silk-knit-tie');
    expect(getCart()).toMatchObject({ totalQuantity: 0, lines: { nodes: [{ quantity: 0 }] } });
    const show = (title: string) => [{ action: 'SHOW_MESSAGE', params: { title } }];
    expect(await start()).toEqual(show('Everything in your bag is out of stock'));
    const variantId = shop.variantOf('silk-knit-tie').id;
    expect(await follow('BUY_NOW_V2', { variantId })).toEqual(show('Silk Knit Tie is sold out.'));
    shop.variantOf('silk-knit-tie').stock = 5;
    await shop.client().cartById(getCart()?.id ?? '');
    expect(await start()).toEqual(show('Something in your bag is back in stock. Please add it again'));

    await shop.fillBag('full-grain-leather-belt');
    await start();
    const details = expect.objectContaining({ products_count: 1 });
    expect(track).toHaveBeenCalledWith('checkout_started', details, expect.anything());
  });

  it('waits for changes of the bag that are under way, also for their second try', async () => {
    void fillBag();
    const taps = [start(), shop.run({ action: 'START_CHECKOUT' })];
    await Promise.all(taps);
    expect(shop.dispatched.slice(2)).toEqual([page(getCart()?.checkoutUrl)]);
    const { id } = getCart() ?? {};
    shop.records.carts.clear();
    void fillBag();
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
    // The shop has sold what was in it.
    expect(getCart()).toMatchObject({ totalQuantity: 3 });
    expect(getCart()?.id).not.toBe(id);
  });

  it('stays closed when a change that it has waited for fails, and opens at the next tap', async () => {
    await fillBag();
    const lineItemsToRemove = getCart()?.lines.nodes.map(({ id }) => id);
    shop.backend.faults.push({ match: 'graphql', status: 500, times: 1 });
    void manageShopifyCartMutation({ lineItemsToRemove });
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } }]);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
  });

  it('opens though the bag can’t be read, if that was known less than five minutes ago', async () => {
    await fillBag();
    shop.backend.faults.push({ match: 'graphql', sent: 'query CurrentCart', status: 500 });
    const known = Date.now();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(known + 4 * 60_000);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
    clock.mockReturnValue(known + 6 * 60_000);
    const opened = await start();
    clock.mockRestore();
    shop.backend.faults.length = 0;
    expect(opened).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } }]);
  });

  it('stays closed when the shop has forgotten the bag and refuses the next one', async () => {
    await fillBag();
    shop.records.carts.clear();
    // A start of the app, or some minutes, have the bag read again.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
    const send = globalThis.fetch;
    const refusal = { code: 'INVALID', field: ['input', 'note'], message: 'We take no notes today' };
    const answer = { data: { cartCreate: { cart: null, userErrors: [refusal], warnings: [] } } };
    const line = jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation(async (...request) =>
        String(request[1]?.body).includes('mutation CartCreate') ? Response.json(answer) : send(...request),
      );
    const opened = await start();
    line.mockRestore();
    jest.mocked(Date.now).mockRestore();
    expect(opened).toEqual([{ action: 'SHOW_MESSAGE', params: { title: refusal.message } }]);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
  });

  it.each<[string, 'price' | 'stock', number, string]>([
    ['costs more', 'price', 250_000, 'The prices in your bag have changed'],
    ['is sold out', 'stock', 0, 'Some of what is in your bag is sold out'],
  ])(
    'says so before it opens when something %s since the shopper has seen it',
    async (_, field, value, title) => {
      await shop.fillBag('silk-knit-tie', 'full-grain-leather-belt');
      shop.variantOf('silk-knit-tie')[field] = value;
      const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
      expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title } }]);
      expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
      clock.mockRestore();
    },
  );

  it('tells after a failure what has changed before that', async () => {
    await shop.fillBag('silk-knit-tie');
    shop.variantOf('silk-knit-tie').price = 260_000;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);
    let isOffline = true;
    addFilter('bag-is-sold', 'test', () => {
      if (isOffline) void quietly(() => queueChange(() => Promise.reject(new Error('Offline'))));
    });
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } }]);
    isOffline = false;
    const title = 'The prices in your bag have changed';
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title } }]);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);

    // What has come into the bag since counts, too.
    isOffline = true;
    await start();
    isOffline = false;
    await shop.fillBag('full-grain-leather-belt');
    shop.variantOf('full-grain-leather-belt').price = 990_000;
    clock.mockReturnValue(Date.now() + 10 * 60_000);
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title } }]);

    // A page may have told of it before the checkout does.
    isOffline = true;
    await start();
    isOffline = false;
    shop.variantOf('silk-knit-tie').price = 280_000;
    const findNews = watchTerms();
    await shop.client().cartById(getCart()?.id ?? '');
    expect(findNews()).toBe(title);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
    clock.mockRestore();
  });

  it.each([
    [1, 'Some quantities in your bag were reduced to what is in stock'],
    [0, 'Some of what is in your bag is sold out'],
  ])(
    'says so once when %i pieces are left of 3, also if the bag was read before the tap',
    async (left, title) => {
      await shop.fillBag('silk-knit-tie', 'silk-knit-tie', 'silk-knit-tie', 'full-grain-leather-belt');
      shop.variantOf('silk-knit-tie').stock = left;
      const read = () => shop.client().cartById(getCart()?.id ?? '');
      await read();
      await read();
      expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title } }]);
      expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
    },
  );

  it('says nothing of a number that the shopper has chosen, and what of the rest is back', async () => {
    const tie = 'silk-knit-tie';
    await shop.fillBag('full-grain-leather-belt', tie, tie, tie);
    shop.variantOf(tie).stock = 2;
    const id = getCart()?.lines.nodes[1]?.id ?? '';
    await manageShopifyCartMutation({ lineItemsToUpdate: [{ id, quantity: 2 }] });
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);

    await shop.sellOut(tie);
    shop.variantOf(tie).stock = 5;
    await shop.client().cartById(getCart()?.id ?? '');
    const title = 'Something in your bag is back in stock. Please add it again';
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title } }]);
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
  });

  it('has the code that worked, though a wrong one has cost it that for a while', async () => {
    await fillBag();
    await manageShopifyCartMutation({ applyDiscountCode: 'WELCOME10' });
    shop.backend.faults.push({ match: 'graphql', sent: '["WELCOME10"]', status: 503 });
    await manageShopifyCartMutation({ applyDiscountCode: 'NONE' });
    expect(await start()).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } }]);
    shop.backend.faults.length = 0;
    expect(await start()).toEqual([page(getCart()?.checkoutUrl)]);
    expect(getCart()?.discountCodes).toEqual([{ code: 'WELCOME10', applicable: true }]);
  });

  it('is reported, and opens on the web page for a guest', async () => {
    await fillBag();
    const begun = jest.fn();
    onEvent('beginCheckout', begun);
    const cart = getCart();
    expect(await start()).toEqual([page(cart?.checkoutUrl)]);
    const context = { cart: expect.objectContaining({ id: cart?.id, webUrl: cart?.checkoutUrl }) };
    expect(begun).toHaveBeenCalledWith(context);
    const total = Number(cart?.estimatedCost.totalAmount.amount);
    const params = { id: cart?.id, currency: 'INR', total_amount: total, products_count: 1 };
    expect(track).toHaveBeenCalledWith('checkout_started', params, context);
  });

  it('opens in the sheet where the shop has not switched that off, but not when the web page is asked for', async () => {
    configure({}, {});
    await fillBag();
    const url = getCart()?.checkoutUrl;
    expect(await start()).toEqual([]);
    expect(present).toHaveBeenCalledWith(url);
    expect(await follow('OPEN_SHOPIFY_NATIVE_CHECKOUT', { replacePage: 'yes' })).toEqual([
      { ...page(url), params: { replacePage: false } },
    ]);
  });

  it('knows the customer, also when the shop cannot tell the cart so', async () => {
    configure({}, { disable_shopify_checkout_sheet_kit: 1, enable_checkout_buyer_identity_update: true });
    await fillBag();
    const headers = tokenHeader(logIn());
    expect(await start()).toEqual([page(getCart()?.checkoutUrl, headers)]);
    const [cart] = shop.records.carts.values();
    expect(cart?.buyer.customer).toBe(shop.records.customers[0]);
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    expect(await start()).toEqual([page(getCart()?.checkoutUrl, headers)]);
  });

  it('opens once, also for a tap while the shop learns of the customer', async () => {
    configure({}, { disable_shopify_checkout_sheet_kit: 1, enable_checkout_buyer_identity_update: true });
    await fillBag();
    logIn();
    const asked = shop.backend.requests.length;
    shop.backend.faults.push({ match: 'graphql', delay: 100 });
    const opened = start();
    await waitFor(() => expect(shop.backend.requests.length).toBeGreaterThan(asked));
    await shop.run({ action: 'START_CHECKOUT' });
    await opened;
    expect(shop.dispatched.filter(({ action }) => action === 'OPEN_INAPP_PAGE')).toHaveLength(1);
  });

  it('goes where platform functions lead it, without the customer’s token', async () => {
    await fillBag();
    const token = logIn();
    const action = { action: 'OPEN_INAPP_PAGE', pageId: 'OneClickCheckout', params: { replacePage: false } };
    answers['before-open-checkout'] = { action };
    expect(await start({ replacePage: true })).toEqual([action]);
    expect(asked).toHaveBeenLastCalledWith(
      'before-open-checkout',
      expect.objectContaining({ accessToken: token, cart: getCart() }),
    );
    answers['before-open-checkout'] = { action: { action: 'PAY' } };
    expect(await start({ replacePage: true })).toEqual([{ action: 'PAY', params: { replacePage: true } }]);

    const webUrl = 'https://pay.example/now';
    answers['before-open-checkout'] = { action, webUrl };
    expect(await start()).toEqual([page(webUrl)]);

    const own = [page(getCart()?.checkoutUrl, tokenHeader(token))];
    expect(await start({ forceNativeCheckout: true })).toEqual(own);
    answers['before-open-checkout'] = new Error('no');
    expect(await start()).toEqual(own);
  });

  it('asks for address and way of shipping first where the app does that itself', async () => {
    configure({ enable_native_checkout: '1', enable_shipping_method_native: '1' });
    await fillBag();
    const next = async (blockData: object) => (await start({}, { blockData }))[0]?.action;
    expect(await next({ requiresShipping: true })).toBe('OPEN_ADDRESS_MODAL');
    const shippingAddress = { city: 'Pune' };
    expect(await next({ requiresShipping: true, shippingAddress })).toBe('OPEN_CHOOSE_SHIPPING_METHOD');
    expect(await next({ requiresShipping: true, shippingAddress, shippingLine: {} })).toBe('OPEN_INAPP_PAGE');
    expect(await next({})).toBe('OPEN_INAPP_PAGE');
  });
});

describe('buying one product at once', () => {
  const buy = (params?: UnknownRecord) =>
    follow('BUY_NOW_V2', { variantId: someVariant(), quantity: '2', ...params });
  const single = () => appStorageApi().getState().buy_now_cart as ReturnType<typeof getCart>;

  it.each([
    ['in the sheet', {}],
    ['on the web page', { disable_shopify_checkout_sheet_kit: 1 }],
  ])('has a cart of its own, paid %s, until the bag is checked out', async (place, advanced) => {
    configure({}, advanced);
    await fillBag();
    const bag = getCart();
    const customAttributes = { 0: { key: 'Fit', value: 'Slim' } };
    const opened = await buy({ customAttributes, walletPreference: 'shop_pay' });
    expect(getCart()).toEqual(bag);
    const url = single()?.checkoutUrl;
    expect(single()?.lines.nodes).toMatchObject([
      { quantity: 2, attributes: [{ key: 'Fit', value: 'Slim' }] },
    ]);
    const isSheet = place === 'in the sheet';
    expect(jest.mocked(present)?.mock.calls).toEqual(isSheet ? [[url]] : []);
    expect(opened).toEqual(isSheet ? [] : [page(url)]);
    const lineItem = { variantId: someVariant(), quantity: 2, attributes: [{ key: 'Fit', value: 'Slim' }] };
    expect(track).toHaveBeenCalledWith('buy_now', { lineItem }, { cart: single() });
    await start();
    expect(single()).toBeNull();
  });

  const stock = (count: number) => {
    const variant = shop.records.variant(someVariant());
    if (variant) variant.stock = count;
    return variant?.id;
  };

  it.each<[string, () => UnknownRecord, RegExp]>([
    [
      'has no such product',
      () => ({ variantId: 'gid://shopify/ProductVariant/0' }),
      /^This product is no longer available$/,
    ],
    ['has just sold the last one', () => ({ variantId: stock(0) }), /is sold out\.$/],
    [
      'is down',
      () => {
        shop.backend.faults.push({ match: 'graphql', status: 503 });
        return {};
      },
      /^Something went wrong$/,
    ],
  ])('leaves the shopper where they are when the shop %s, and says so', async (_case, prepare, title) => {
    const opened = await buy(prepare());
    expect(opened).toEqual([{ action: 'SHOW_MESSAGE', params: { title: expect.stringMatching(title) } }]);
    expect(single()).toBeUndefined();
    expect(track).not.toHaveBeenCalled();
    expect(logged).toHaveBeenCalledTimes(1);
  });

  it('goes on with what is left, and opens once', async () => {
    const variantId = stock(1);
    shop.dispatched.length = 0;
    const press = () => shop.run({ action: 'BUY_NOW_V2', params: { variantId, quantity: 2 } });
    await Promise.all([press(), press()]);
    expect(shop.dispatched.slice(2)).toMatchObject([{ action: 'SHOW_MESSAGE' }, page(single()?.checkoutUrl)]);
    expect(single()?.totalQuantity).toBe(1);
  });
});
