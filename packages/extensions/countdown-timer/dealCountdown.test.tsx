import { renderBlock } from '@plovista/app/testing/page';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { ActionHandler } from '@plovista/core/types';
import { appOnlyCoupons } from '@plovista/plugins/app-only-coupons/appOnlyCoupons';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { couponActions } from '@plovista/shopify/actions/coupon/couponActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DealCountdown } from './DealCountdown';
import type { DealSettings } from './settings';

const askForSize: ActionHandler = ({ params }, { coreDispatch }) =>
  coreDispatch?.({ type: 'SET_PAGE_VAR', name: String(params?.stateKey), value: true });

const shop = openShop({ ...cartActions, ...couponActions, ADD_IN_SIZE: askForSize });
jest.spyOn(console, 'error').mockImplementation();

const inAnHour = () => new Date(Date.now() + 3_601_000).toISOString();

async function openShirt(settings: DealSettings = {}, handle = 'white-irish-linen-shirt') {
  const id = 'countdown-timer';
  const deal = { countdownTimer: inAnHour(), productTag: 'Linen', offerPercentage: 10, appCoupon: 'LINEN15' };
  const plugin = { id, settings: { ...deal, ...settings } };
  appPluginStoreApi().setState(({ plugins }) => ({ plugins: { ...plugins, [id]: plugin } }));
  const { id: productId } = shop.variantOf(handle).product;
  const { data } = await shop.client().products({ ids: [productId] });
  return renderBlock(DealCountdown, { blockData: data.data?.products.edges[0] });
}

const button = (name: string) => screen.getByRole('button', { name });
const bag = () => getCart()?.lines.nodes.map(({ quantity }) => quantity) ?? [];
/** Presses twice, as some do, and waits until the button is free. */
async function claim() {
  fireEvent.press(button('Claim'));
  fireEvent.press(button('Claim'));
  await waitFor(() => expect(screen.getByRole('button', { busy: false })).toBeTruthy());
  return shop.messages();
}

test.each<[string, DealSettings, boolean]>([
  ['goes on', {}, true],
  ['is over', { countdownTimer: '2020-01-01T00:00:00Z' }, false],
  ['has no end', { countdownTimer: undefined }, false],
  ['is for other products', { productTag: 'Wool' }, false],
])('the card shows while the deal %s', async (_, settings, isShown) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await openShirt(settings);
  expect(screen.queryByText('Save 10%') !== null).toBe(isShown);
  expect(screen.queryByText('INR 3141.0') !== null).toBe(isShown);
  expect(screen.queryByText('0d : 1h : 0m : 1s') !== null).toBe(isShown);
  now.mockRestore();
});

test('there is no deal on what is off sale', async () => {
  const { product } = shop.variantOf('white-irish-linen-shirt');
  product.tags = [...product.tags, '_plovista_disable_purchase'];
  await openShirt();
  expect(screen.queryByText('Save 10%')).toBeNull();
});

test.each([false, true])(
  'there is one on what is sold out only if it can be ordered (%s)',
  async (canOrder) => {
    configureShop({ enable_pre_order_on_all_out_of_stock_products: canOrder });
    await openShirt({}, 'slate-camp-collar-linen-shirt');
    expect(screen.queryByText('Save 10%') !== null).toBe(canOrder);
    configureShop();
  },
);

test('a claim brings one piece and the code, and follows the bag', async () => {
  await openShirt();
  expect(await claim()).toEqual(['Added to cart', 'Added to cart. Successfully offer claimed']);
  expect(bag()).toEqual([1]);
  expect(button('Claimed')).toBeDisabled();
  await act(() => shop.run({ action: 'REMOVE_COUPON' }));
  expect(button('Claim')).toBeEnabled();
});

test('a code that the shop keeps under a longer name counts, too', async () => {
  appOnlyCoupons.activate({ id: appOnlyCoupons.id, settings: { couponPrefix: 'APP', couponSufix: 'HVN' } });
  await openShirt({ appCoupon: 'APP15' });
  await claim();
  expect(button('Claimed')).toBeDisabled();
});

test('a code that is refused counts as none, and another try adds no second piece', async () => {
  await openShirt({ appCoupon: 'DIWALI25' });
  expect(await claim()).toEqual(['Added to cart', 'Coupon is not valid for this cart']);
  await claim();
  expect(bag()).toEqual([1]);
  expect(button('Claim')).toBeEnabled();
});

test('without the product in the bag the code stays away', async () => {
  await openShirt();
  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  expect(await claim()).toEqual(['Something went wrong']);
  expect(getCart()?.discountCodes ?? []).toEqual([]);
  await claim();
  expect(button('Claimed')).toBeDisabled();
});

test('what has sold out in the bag makes no claim good', async () => {
  const linen = 'white-irish-linen-shirt';
  await openShirt();
  await shop.fillBag(linen);
  await shop.sellOut(linen);
  expect(await claim()).toEqual([expect.stringContaining('sold out')]);
  expect(getCart()?.discountCodes).toEqual([]);
});

test('a theme that needs the size is given time to ask for it', async () => {
  addFilter('add-to-cart-button-custom-action', 'test', () => ({ action: 'ADD_IN_SIZE', params: {} }));
  await openShirt();
  expect(await claim()).toEqual(['Please Select Size First']);
  defaultHooks.removeFilter('add-to-cart-button-custom-action', 'test');
  await act(() => shop.fillBag('white-irish-linen-shirt'));
  await claim();
  expect(bag()).toEqual([1]);
  expect(button('Claimed')).toBeDisabled();
});
