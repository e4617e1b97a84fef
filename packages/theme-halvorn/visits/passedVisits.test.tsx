import { registerTable, renderPage } from '@plovista/app/testing/page';
import { goKwikCheckout } from '@plovista/extensions/go-kwik-checkout/goKwikCheckout';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { checkoutActions } from '@plovista/shopify/actions/checkout/checkoutActions';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, screen } from '@testing-library/react-native';
import { bagBlocks } from '../bag/bagBlocks';
import { activateVisits } from './activateVisits';
import { passedVisitText } from './passedVisits';

const shop = openShop({ ...cartActions, ...checkoutActions });

beforeAll(() => {
  activateVisits();
  registerTable(bagBlocks);
});
beforeEach(() =>
  configureShop({ enable_guest_checkout: true, advanced: { disable_shopify_checkout_sheet_kit: 1 } }),
);

/** A visit that begins so many seconds from now, by the clocks of India. */
function visitIn(seconds: number, hour?: string) {
  const indiaIsAhead = 5.5 * 3600;
  const [date = '', time = ''] = new Date(Date.now() + (indiaIsAhead + seconds) * 1000)
    .toISOString()
    .split(/[T.]/);
  return [
    { key: 'appointmentDate', value: date },
    { key: 'appointmentSlot', value: hour ?? `${time} - 23:59` },
  ];
}

const fillBag = (customAttributes: ReturnType<typeof visitIn>) =>
  manageShopifyCartMutation({
    lineItemsToAdd: [{ variantId: shop.variantOf('home-visit').id, quantity: 1, customAttributes }],
  });

/** The pages and messages that an action has led to. */
async function follow(action: string, params?: object) {
  shop.dispatched.length = 0;
  await shop.run({ action, params: { ...params } });
  return shop.dispatched.slice(1).map(({ pageId, params }) => pageId ?? params?.title);
}

test.each([
  ['has begun', passedVisitText, visitIn(-60)],
  ['is still to come', 'CheckoutPaymentWebview', visitIn(600)],
  ['can’t be read', 'CheckoutPaymentWebview', visitIn(-86_400, 'In the evening')],
])('a visit whose hour %s leads to: %s', async (_case, next, customAttributes) => {
  await fillBag(customAttributes);
  expect(await follow('START_CHECKOUT')).toEqual([next]);
  expect(await follow('START_CHECKOUT', { forceNativeCheckout: true })).toEqual([next]);
  const variantId = shop.variantOf('home-visit').id;
  expect(await follow('BUY_NOW_V2', { variantId, customAttributes })).toEqual([next]);
});

test('a visit that has sold out keeps nothing else from the checkout once its hour has begun', async () => {
  await fillBag(visitIn(-60));
  await shop.fillBag('silk-knit-tie');
  await shop.sellOut('home-visit');
  expect(await follow('START_CHECKOUT')).toEqual(['Some of what is in your bag is sold out']);
  expect(await follow('START_CHECKOUT')).toEqual(['CheckoutPaymentWebview']);
});

test('a one-click checkout sells no visit whose hour has begun either', async () => {
  await goKwikCheckout.activate();
  // A theme comes after the plug-ins.
  activateVisits();
  const variantId = shop.variantOf('home-visit').id;
  const buy = (seconds: number) => follow('BUY_NOW_V2', { variantId, customAttributes: visitIn(seconds) });
  expect(await buy(600)).toEqual(['OneClickCheckout']);
  expect(await buy(-60)).toEqual([passedVisitText]);
});

test('the open bag says so when the hour of a visit comes', async () => {
  await fillBag(visitIn(600));
  jest.useFakeTimers();
  renderPage([{ name: 'shopify/cart-line-items' }], { blockData: getCart() });
  expect(screen.queryByText(passedVisitText)).toBeNull();
  act(() => jest.advanceTimersByTime(601_000));
  expect(screen.getByText(passedVisitText)).toBeVisible();
  jest.useRealTimers();
});
