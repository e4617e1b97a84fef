import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { analytics } from '@plovista/core/analytics/analytics';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { act } from '@testing-library/react-native';
import { cartActions } from '../../actions/cart/cartActions';
import { getCart } from '../../data/cart/stored/storedCart';
import type { ProductEdge, VariantEdge } from '../../data/catalogue/productRecord';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { shopConfig } from '../../data/shop/shopConfig';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { useProductDetail } from './useProductDetail';
import { useProductDetailV2 } from './useProductDetailV2';

const shop = openShop(cartActions);
const track = jest.spyOn(analytics, 'track').mockImplementation();
jest.spyOn(console, 'error').mockImplementation();

beforeEach(() => {
  configureShop({ enable_variant_level_quantity_check: true });
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
  track.mockClear();
});

/** A shirt of which only the second size is left, three of them, at three quarters of its price. */
async function loadShirt(): Promise<{ shirt: ProductEdge; left: VariantEdge }> {
  const shirt = shop.records.products.find(({ variants }) => variants.length > 2);
  for (const [index, variant] of (shirt?.variants ?? []).entries()) {
    Object.assign(variant, { stock: index === 1 ? 3 : 0, price: 75000, compareAtPrice: 100000 });
  }
  const data = await runShopifyMethod<ProductEdge>('product', { productId: shirt?.id });
  const left = data?.node.variants?.edges[1];
  if (!data || !left) throw new Error('The shop has no such shirt');
  return { shirt: data, left };
}

const message = (title: string) => ({ action: 'SHOW_MESSAGE', params: { title } });
const bagMessage = (title: string) => ({
  action: 'SHOW_MESSAGE',
  params: { title, buttonTitle: 'View Cart', buttonAction: { action: 'OPEN_CART' } },
});

test('a page shows the size that is left, and its bag never holds more than there are', async () => {
  const { shirt, left } = await loadShirt();
  const onAction = dispatchTo((action) => shop.run(action, page()));
  const { result, page } = renderHookOnPage(
    () => ({
      first: useProductDetail({ onAction }),
      second: useProductDetailV2({ onAction, blockData: shirt }),
    }),
    { blockData: shirt },
  );
  expect(result.current.first).toMatchObject({
    title: shirt.node.title,
    firstVariantAvailable: left,
    productVariant: left.node,
    currentVariantInStock: true,
    salePrice: '₹ 750',
    regularPrice: '₹ 1000',
    salePercentage: '25 %',
    savedAmount: '₹ 250',
    count: 0,
  });
  expect(result.current.second).toMatchObject({ selectedVariant: undefined, salePrice: 0, onSale: false });

  await act(async () => page().setPageState({ variant: shirt.node.variants?.edges[0] }));
  expect(result.current.first.currentVariantInStock).toBe(false);

  await act(async () => page().setPageState({ variant: left, quantity: 2 }));
  expect(result.current.second).toMatchObject({ regularPriceWithCurrency: '₹ 1000', salePercentage: '25 %' });
  const add = () => act(async () => void (await result.current.second.addToCart()));

  await add();
  expect(shop.dispatched.at(-1)).toEqual(bagMessage('Added to cart'));
  expect([result.current.first.count, result.current.second.count]).toEqual([2, 2]);

  await add();
  expect(shop.dispatched.at(-1)).toEqual(bagMessage('Not enough items available. Only 3 left.'));
  expect(result.current.second.checkStockAvailability(2)).toEqual({ success: false, availableQuantity: 3 });

  await act(async () => page().setPageState({ quantity: 0 }));
  expect(result.current.second.checkStockAvailability(1)).toEqual({ success: true });
  await add();
  expect(getCart()?.lines.nodes.map(({ quantity }) => quantity)).toEqual([3]);

  await act(async () => void (await result.current.first.updateCart({ quantity: 1 })));
  expect(getCart()?.totalQuantity).toBe(1);
  expect(result.current.first.count).toBe(1);
});

const variant: VariantEdge = {
  node: { id: 'm', price: { amount: '750.00', currencyCode: 'INR' }, availableForSale: true },
};
const edge = (more: UnknownRecord = {}) => ({ node: { id: 'p', variants: { edges: [variant] }, ...more } });

/** Both accessors on one page, where every action but the messages answers the same. */
function renderDetail(answer: () => unknown, values: UnknownRecord = {}, product: UnknownRecord = {}) {
  const dispatched: ActionRecord[] = [];
  const onAction = dispatchTo((action) => {
    dispatched.push(action);
    return action.action === 'SHOW_MESSAGE' ? undefined : answer();
  });
  const blockData = edge(product);
  const currentAction = { params: { referrer: 'home' } };
  const rendered = renderHookOnPage(
    () => ({
      first: useProductDetail({ onAction }),
      second: useProductDetailV2({ onAction, blockData, currentAction }),
    }),
    { pageState: { blockData, variant, ...values } },
  );
  return { ...rendered, dispatched };
}

const throwing = (error: unknown) => () => {
  throw error;
};

describe.each(['first', 'second'] as const)('the %s accessor', (name) => {
  test.each<[string, () => unknown, shown: ActionRecord | undefined, isReturned: boolean]>([
    ['success', () => ({ status: 'success' }), bagMessage('Added to cart'), true],
    ['fail', () => ({ status: 'fail', message: 'Sold out' }), message('Sold out'), true],
    ['error', () => ({ status: 'error', message: 'Sold out' }), message('Sold out'), true],
    ['a guest who was sent to log in', () => ({ status: 'fail' }), undefined, true],
    ['no answer', () => undefined, undefined, true],
    ['an error', throwing(new Error('Offline')), message('Offline'), false],
    ['an error with an answer', throwing({ data: { message: 'Closed' } }), message('Closed'), false],
  ])('tells what came of adding: %s', async (_, answer, shown, isReturned) => {
    const { result, dispatched } = renderDetail(answer);
    let returned: unknown;
    await act(async () => {
      returned = await result.current[name].addToCart({ plovistaAction: { action: 'MY_ADD' } });
    });
    expect(dispatched).toEqual([{ action: 'MY_ADD' }, ...(shown ? [shown] : [])]);
    expect(returned).toEqual(isReturned ? answer() : undefined);
    expect(result.current[name].addtoCartLoading).toBe(false);
  });

  test('goes on to the bag when the shopper buys at once, and changes no line that is not there', async () => {
    const { result, dispatched } = renderDetail(() => ({ status: 'success' }));
    await act(async () => void (await result.current[name].addToCart({ buynow: true })));
    expect(dispatched.map(({ action }) => action)).toEqual(['ADD_TO_CART_V2', 'OPEN_CART']);
    dispatched.length = 0;
    await act(async () => void (await result.current[name].updateCart({ quantity: 2 })));
    expect(dispatched).toEqual([message('Something went wrong')]);
  });
});

test('what the page has picked for a product goes into the bag with it', async () => {
  const attributes = { Monogram: 'AP' };
  const asList = [{ key: 'Monogram', value: 'AP' }];
  const { result, dispatched, page } = renderDetail(() => undefined, { _lineItemAttributes: attributes });
  const add = () => act(async () => void (await result.current.second.addToCart()));
  await add();
  const line = { product: edge().node, variant, quantity: 1, customAttributes: asList, referrer: 'home' };
  expect(dispatched).toEqual([{ action: 'ADD_TO_CART_V2', params: line }]);

  const lineItemsToAdd = [
    { variantId: 'tie', quantity: 1 },
    { variantId: 'box', quantity: 1, customAttributes: { Colour: 'Red' } },
  ];
  await act(async () => page().setPageState({ _lineItemAttributes: asList, lineItemsToAdd, quantity: 2 }));
  await add();
  expect(dispatched[1]).toEqual({
    action: 'MANAGE_CART',
    params: {
      lineItemsToAdd: [
        { variantId: 'tie', quantity: 2 },
        { variantId: 'box', quantity: 2, customAttributes: [{ key: 'Colour', value: 'Red' }] },
        { variantId: 'm', quantity: 2, customAttributes: asList },
      ],
    },
  });
});

test.each([{ tags: ['_plovista_disable_purchase'] }, { plovista_hide_product_status: { value: 'true' } }])(
  'a product that is not for sale stays out of the bag: %j',
  async (product) => {
    const { result, dispatched } = renderDetail(() => undefined, {}, product);
    expect(result.current.second.isDisablePurchase).toBe(true);
    await act(async () => expect(await result.current.second.addToCart()).toBeUndefined());
    expect(dispatched).toEqual([message('This product is not available for purchase')]);
  },
);

test('buying at once takes the quantity of the page unless told otherwise, and is reported', async () => {
  const { result, dispatched } = renderDetail(throwing(new Error('Offline')), { quantity: 2 });
  const options = { walletPreference: 'SHOP_PAY', quantity: 5 };
  await act(async () => expect(result.current.second.buyNow(options)).rejects.toThrow('Offline'));
  expect(dispatched).toEqual([
    { action: 'BUY_NOW_V2', params: { variantId: 'm', quantity: 5, walletPreference: 'SHOP_PAY' } },
  ]);
  expect(result.current.second.buyNowLoading).toBe(false);
  const lineItem = { variantId: 'm', quantity: 2, currency: 'INR', price: 750 };
  const context = { postAction: 'checkout', product: edge().node };
  expect(track).toHaveBeenCalledWith('product_buy_now', { lineItem }, context);
});
