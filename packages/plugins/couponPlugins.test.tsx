/*
 * Tests three coupon plug-ins through what the app sees of them: the answers of their filters, the
 * rendered coupon pages and the resulting bag. Each plug-in is activated with settings of its own,
 * which also go into the plug-in store. The first group asks the filters directly for order and
 * validity. The two tests after it fill a bag in the test shop, press a coupon on a page and wait
 * for the confirmation before they look at the outcome.
 */
import { wordFor } from '@plovista/app/testing/actions';
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { applyFilters } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { pages } from '@plovista/core/registries/pages';
import type { InAppPageRecord, PluginRecord, UnknownRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { couponActions } from '@plovista/shopify/actions/coupon/couponActions';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import type { CouponInCart, ListedCoupon } from '@plovista/shopify/hooks/cart/useCouponList';
import { couponPages } from '@plovista/shopify/pages/couponPages';
import { openShop } from '@plovista/shopify/testing/openShop';
import { couponViews } from '@plovista/shopify/views/coupon/couponViews';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { appCouponsList } from './app-coupons-list/appCouponsList';
import type { AppCoupon } from './app-coupons-list/couponRequirements';
import { appOnlyCoupons } from './app-only-coupons/appOnlyCoupons';
import { duvuzCoupons } from './duvuz-coupon-discount/duvuzCoupons';

const shop = openShop({ ...cartActions, ...couponActions });

/**
 * Hands the same entry to the plug-in and to the store, so that code reading its settings from
 * either place finds the same values.
 */
function activate(plugin: PluginRecord, settings: UnknownRecord): void {
  const entry = { id: plugin.id, settings };
  plugin.activate(entry);
  const shopify = { id: 'shopify', settings: { show_apply_coupon: '1' } };
  appPluginStoreApi()
    .getState()
    .setPlugins({ shopify, [plugin.id]: entry });
}

beforeAll(() => {
  registerTemplateFunctions();
  registerCommerceBlocks();
  registerTable(couponViews);
});

const openPage = (page: InAppPageRecord = {}) => renderPage(page, { wrapper: KitTheme });

describe('the list of coupons', () => {
  // Enabled unless a case says otherwise, because the extra fields are spread last.
  const coupon = (name: string, more: AppCoupon = {}) => ({ coupon: name, enable: true, ...more });

  beforeAll(() =>
    activate(appCouponsList, {
      coupon_sort_method: 'discountValue',
      coupons: [coupon('TEN'), coupon('OLD', { enable: false }), coupon('SHIPS')],
    }),
  );

  test('offers what is enabled, after the coupons of others', async () => {
    // The list travels through the filter as a promise, so the callback has to wait for the
    // coupons of others before it adds its own. OLD is disabled and drops out.
    const list = await applyFilters('shopify-coupons-list', Promise.resolve([{ coupon: 'FIRST' }]));
    expect(list.map(({ coupon: code }) => code)).toEqual(['FIRST', 'TEN', 'SHIPS']);
  });

  test('begins with what can be applied and saves the most', () => {
    const listed = (calculatedSavingsValue: number | string, isValid = true): ListedCoupon => ({
      isValid,
      validMessage: false,
      calculatedSavingsValue,
    });
    // The 500 cannot be applied and goes last although it saves the most. The text '300' has to
    // count as a number to come before 200, and it comes back as the text it was.
    const sorted = applyFilters('coupon-list-sort', [
      listed(500, false),
      listed(100),
      listed('300'),
      listed(200),
    ]);
    expect(sorted?.map(({ calculatedSavingsValue }) => calculatedSavingsValue)).toEqual([
      '300',
      200,
      100,
      500,
    ]);
  });

  // Each argument holds the tags of one product, so bagOf(['Linen'], ['Wool']) is a bag with two
  // lines and bagOf() an empty one.
  const bagOf = (...tags: string[][]): Pick<CouponInCart, 'lineItems'> => ({
    lineItems: tags.map((own) => ({
      node: { variant: { product: { tags: own } } },
    })) as CouponInCart['lineItems'],
  });
  // Against the bag's default value of 1200 this leaves 1500 - 1200 = 300 to add.
  const from1500 = { purchase_requirements: 'cart_value', minimum_purchase_requirements_value: '1500' };
  const forLinen = { product_tags: [{ value: 'Linen' }, { value: 'Summer' }] };
  const notQualified = 'Current cart items does not qualify for this discount';

  // The last column is the expected message, and undefined stands for a coupon that is valid.
  // Three pieces wanted and two in the bag leave 1 to add. 1500 less 1199.9 has to read 300.1,
  // without the stray digits that binary fractions can leave. The wanted tags may be spread over
  // several products but must all be there, while an empty bag is not held against them. Where
  // value and tags both fall short, the message about the value wins.
  test.each<[string, AppCoupon, Partial<CouponInCart>, RegExp | string | undefined]>([
    ['too little of value', from1500, {}, /^Add .*300 for this discount$/],
    ['enough of value', from1500, { cartSubTotalAmount: 1500 }, undefined],
    [
      'too few pieces',
      { purchase_requirements: 'num_items', minimum_purchase_requirements_value: '3' },
      {},
      'Add 1 more products for this discount',
    ],
    [
      'words of the shop',
      { ...from1500, inactive_message: '{{requiredValue}} to go' },
      { cartSubTotalAmount: 1199.9 },
      '300.1 to go',
    ],
    ['a tag missing', forLinen, bagOf(['Linen'], ['Wool']), notQualified],
    ['the tags on two products', forLinen, bagOf(['Linen'], ['Summer']), undefined],
    ['no products', forLinen, bagOf(), undefined],
    ['both missing', { ...from1500, ...forLinen }, bagOf(['Wool']), /^Add/],
  ])('a bag with %s', (_, wanted, bag, message) => {
    // A bag that meets neither 1500 in value nor three pieces. The row's own values come last and
    // replace these.
    const about: CouponInCart = {
      coupon: wanted,
      cartSubTotalAmount: 1200,
      cartTotalQuantity: 2,
      lineItems: [],
      disableCalculations: false,
      enableAllCoupons: false,
      ...bag,
    };
    // Starts out as valid, so a refusal can only come from a filter.
    const validity = applyFilters('app-coupon-is-valid', { valid: true, message: false }, about);
    expect(validity.valid).toBe(message === undefined);
    if (message) expect(validity.message).toMatch(message);
  });
});

test('the shopper neither types nor reads what the shop has behind the codes of the app', async () => {
  const coupons = [{ coupon: 'APP15', description: 'Only here' }];
  activate(appOnlyCoupons, { couponPrefix: 'APP', couponSufix: 'HVN', coupons });
  // The prefix is recognised in small letters too, and the code keeps the letters as typed: app15
  // becomes app15_HVN. APP15_hvn already ends in the suffix, whatever its case, and gets no second
  // one. SALE10 lacks the prefix and passes unchanged.
  const sent = ['app15', 'APP15_hvn', 'SALE10'].map((code) => applyFilters('plovista-app-only-coupon', code));
  expect(sent).toEqual(['app15_HVN', 'APP15_hvn', 'SALE10']);

  await shop.fillBag('silk-knit-tie');
  openPage(couponPages.CartCouponList);
  const apply = await screen.findByRole('button', { name: 'Apply APP15' });
  // Pressed twice on purpose: the list of dispatched actions at the end must hold a single
  // APPLY_COUPON.
  fireEvent.press(apply);
  fireEvent.press(apply);
  await screen.findByText('Coupon applied APP15');
  // The bag holds the full code with its suffix, while the button and the confirmation show the
  // shopper APP15 alone.
  expect(getCart()?.discountCodes).toMatchObject([{ code: 'APP15_HVN', applicable: true }]);
  expect(shop.dispatched.map(wordFor)).toEqual(['APPLY_COUPON', 'leavePage']);
});

test('a page lists the coupons of the service, and the older bag leads to it', async () => {
  activate(duvuzCoupons, { shop_domain: 'halvorn.example' });
  await shop.fillBag('silk-knit-tie');
  // Taken from the registry by name after activation, so the test also fails when the page is not
  // to be found there under this name.
  openPage(pages.getAllPages().DuvuzCartCouponList);
  fireEvent.press(await screen.findByRole('button', { name: 'Apply WELCOME10' }));
  await screen.findByText('Coupon applied WELCOME10');

  const blocks = ['plovista/CartCard', 'plovista/CartCoupon'].map((name) => ({ name }));
  // Each call gets a fresh copy of the list, so a callback that changes it in place cannot affect
  // the next call.
  const bag = (id: string) =>
    applyFilters('inapp-page-data-response', { blocks: [...blocks] }, { pageId: id }).blocks?.map(
      ({ name }) => name,
    );
  // Only cartPageV2 has its coupon block replaced by an action bar; cartPage keeps both blocks as
  // they were.
  expect(bag('cartPageV2')).toEqual(['plovista/CartCard', 'plovista/actionbar']);
  expect(bag('cartPage')).toEqual(['plovista/CartCard', 'plovista/CartCoupon']);
});
