import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isFromOutside } from '@plovista/core/template/outside';
import { phoneSheet, tellOfSheet } from '@plovista/platform/testing/checkoutSheet';
import { waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { getCart } from '../../data/cart/stored/storedCart';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { linkActions } from '../links/linkActions';
import { orderActions } from '../order/orderActions';
import { clearBuyNowCart, getBuyNowCart } from './buyNowCart';
import { checkoutActions } from './checkoutActions';
import { registerCheckoutSheet } from './checkoutSheetEvents';

jest.mock('@plovista/platform/checkoutSheet', () =>
  jest.requireActual('@plovista/platform/testing/checkoutSheet'),
);

const shop = openShop({ ...checkoutActions, ...orderActions, ...linkActions });
registerCheckoutSheet();

const configure = (advanced = {}) => configureShop({ enable_guest_checkout: true, advanced });
beforeEach(() => {
  jest.clearAllMocks();
  jest.replaceProperty(Platform, 'OS', 'android');
  configure();
  clearBuyNowCart();
  appStorageApi().setState({ checkedOutId: undefined, checkedOutHistory: null });
});

const site = 'https://halvorn.example';
const linkTo = (cartId = '') => `${site}/checkouts/cn/${cartId.replace(/^.*\/|\?.*/g, '')}/processing?paid=1`;
const follow = (url: string) => shop.run({ action: 'HANDLE_DEEPLINK_URL', params: { url } });
const stored = () => [getCart()?.id, getBuyNowCart()?.id];

async function fill() {
  const bag = await shop.fillBag('silk-knit-tie');
  await shop.run({
    action: 'BUY_NOW_V2',
    params: { variantId: shop.variantOf('full-grain-leather-belt').id },
  });
  return { bag: bag.id, single: getBuyNowCart()?.id };
}

/** What the sheet tells of an order after it has mended an error: not even which cart that was. */
const complete = () =>
  tellOfSheet('completed', JSON.stringify({ orderDetails: { id: '1', cart: { token: '' } } }));
const refuse = () => tellOfSheet('error', { code: 'cart_completed', recoverable: false });

describe.each([
  ['an order', complete],
  ['the shop’s word that it is paid', refuse],
])('after a link back into a checkout, %s', (_, end) => {
  test('counts for the bag whose checkout that is', async () => {
    const { bag } = await fill();
    await follow(linkTo(bag));
    expect(phoneSheet.present).toHaveBeenLastCalledWith(linkTo(bag));
    end();
    expect(stored()).toEqual([undefined, undefined]);
  });

  test('counts for the product that was bought at once', async () => {
    const { bag, single } = await fill();
    await follow(linkTo(single));
    end();
    expect(stored()).toEqual([bag, undefined]);
  });

  test('of somebody else’s cart leaves both as they are', async () => {
    const { bag, single } = await fill();
    await follow(linkTo('gid://shopify/Cart/other'));
    expect(phoneSheet.present).toHaveBeenLastCalledWith(linkTo('other'));
    end();
    expect(stored()).toEqual([bag, single]);
  });
});

test.each(['ios', 'android'] as const)(
  'on %s, a link leads to one sheet, also while another is open',
  async (os) => {
    jest.replaceProperty(Platform, 'OS', os);
    const sheets: string[] = [];
    let isLeaving = false;
    phoneSheet.present.mockImplementation((url: string) => {
      if (!isLeaving) sheets.push(url);
    });
    phoneSheet.dismiss.mockImplementation(() => {
      sheets.pop();
      isLeaving = os === 'ios';
      setTimeout(() => {
        isLeaving = false;
      }, 500);
    });
    const { bag } = await fill();
    expect(sheets).toHaveLength(1);
    await follow(linkTo(bag));
    expect(sheets).toEqual([linkTo(bag)]);
  },
);

test.each(['validate-checkout', 'before-open-checkout'] as const)(
  'a link that comes while a function has its say at "%s" opens no second sheet',
  async (trigger) => {
    let answer = (_: object) => {};
    const fn = () => new Promise<object>((resolve) => (answer = resolve));
    plovistaFunctions.registerPlovistaFn({ trigger, namespace: 'slow', fn });
    const bag = await shop.fillBag('silk-knit-tie');
    const tap = shop.run({ action: 'START_CHECKOUT' });
    const isAsked = jest.spyOn(plovistaFunctions, 'runPlovistaFunction');
    await waitFor(() => expect(isAsked).toHaveBeenCalledWith(trigger, expect.anything(), expect.anything()));
    await follow(linkTo(bag.id));
    answer({});
    await tap;
    defaultHooks.removeFilter(trigger, `${trigger}-slow`);
    expect(phoneSheet.present.mock.calls).toEqual([[getCart()?.checkoutUrl]]);
  },
);

test('a link and a tap on the checkout open one sheet, whichever comes while the other has to wait', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const bag = await shop.fillBag('silk-knit-tie');
  const tap = () => shop.run({ action: 'START_CHECKOUT' });
  const back = () => shop.run({ action: 'RESUME_CHECKOUT', params: { url: linkTo(bag.id) } });
  await Promise.all([tap(), back()]);
  expect(phoneSheet.present.mock.calls).toEqual([[getCart()?.checkoutUrl]]);
  phoneSheet.present.mockClear();
  await Promise.all([back(), tap()]);
  expect(phoneSheet.present.mock.calls).toEqual([[linkTo(bag.id)]]);
});

test('without the sheet, the bag’s checkout opens as it always does, and any other as a page from outside', async () => {
  configure({ disable_shopify_checkout_sheet_kit: 1 });
  const { bag } = await fill();
  const last = () => shop.dispatched.at(-1);
  await follow(linkTo(bag));
  expect(last()).toMatchObject({ pageData: { source: { uri: linkTo(bag) } } });
  await follow(linkTo('other'));
  expect(last()).toMatchObject({ action: 'OPEN_WEBVIEW', url: linkTo('other') });
  expect(isFromOutside(last())).toBe(true);
});

test('a push message can name no other site', async () => {
  await shop.run({ action: 'RESUME_CHECKOUT', params: { url: 'https://evil.example/checkouts/cn/1' } });
  expect(phoneSheet.present).not.toHaveBeenCalled();
});
