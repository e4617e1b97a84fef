import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import { registerFilterDataSource } from '@plovista/core/dataSources/registerDataSources';
import { addFilter, applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { pages } from '@plovista/core/registries/pages';
import type { UnknownRecord } from '@plovista/core/types';
import { EmptyBlock } from '@plovista/ui/empty/EmptyBlock';
import { InAppPage } from '@plovista/ui/structure/InAppPage';
import { fireEvent, screen, waitFor, waitForElementToBeRemoved, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { cartActions } from '../actions/cart/cartActions';
import { couponActions } from '../actions/coupon/couponActions';
import { cartBlocks } from '../blocks/cart/cartBlocks';
import { shortCode } from '../blocks/coupons/ApplyCouponBar';
import { registerTemplateFunctions } from '../data/format/templateFunctions';
import { registerPageDefaults } from '../data/pageDefaults/completePage';
import { configureShop } from '../testing/configureShop';
import { openShop } from '../testing/openShop';
import { cartPages } from './cartPages';
import { olderCartPages } from './olderCartPages';

const shop = openShop({ ...cartActions, ...couponActions });

beforeAll(() => {
  registerTemplateFunctions();
  registerFilterDataSource();
  registerPageDefaults();
  pages.registerDefaultPages(cartPages);
  registerTable(cartBlocks);
  registerViews({
    'plovista/CartCard': ({ attributes }) => <Text>{String(attributes.title)}</Text>,
    'plovista/error-block': ErrorBlock,
    'plovista/in-app-page': InAppPage,
    'shopify/cart-free-gift-notice': () => <Text>A gift</Text>,
    'shopify/empty-block': EmptyBlock,
  });
});

const allPages = { ...cartPages, ...olderCartPages };

const openCart = (blockData: unknown, pageState?: UnknownRecord, pageId = 'cartPageCheckout') => {
  const page = applyFilters('inapp-page-data-response', allPages[pageId] ?? {}, { pageId });
  return renderPage(page, { pageId, blockData, pageState });
};

test('a coupon that is refused leaves the chooser open, one that is taken shows in the bag until it is removed', async () => {
  configureShop({ show_apply_coupon: '1' });
  const list = () => [
    { coupon: 'WELCOME10', badge: '10% OFF', value_type: 'percentage', value: 10 },
    { coupon: 'HALVORN500', value_type: 'fixed', value: 500 },
  ];
  addFilter('shopify-coupons-list', 'test', list);
  addFilter('app-coupon-is-valid', 'test', (validity, { coupon }) =>
    coupon.coupon === 'HALVORN500' ? { valid: false, message: 'Add ₹ 1710 more' } : validity,
  );
  const { dispatched } = openCart(await shop.fillBag('silk-knit-tie'));
  const applied = () => dispatched.filter(({ action }) => action === 'APPLY_COUPON');

  fireEvent.press(await screen.findByTestId('apply-coupon-button'));
  const refused = within(await screen.findByTestId('coupon-item-1'));
  expect(refused.getByText('Add ₹ 1710 more')).toBeVisible();
  expect(refused.getByRole('button')).toBeDisabled();
  expect(screen.getByRole('button', { name: 'APPLY' })).toBeDisabled();

  fireEvent.changeText(screen.getByTestId('coupon-input'), ' DIWALI25 ');
  fireEvent.press(screen.getByRole('button', { name: 'APPLY' }));
  await waitFor(() => expect(shop.messages()).toEqual(['Coupon is not valid for this cart']));
  expect(applied()[0]?.params).toMatchObject({ coupon: 'DIWALI25', referrer: { type: 'text-input' } });
  await waitFor(() => expect(screen.getByRole('button', { name: 'APPLY' })).toBeEnabled());

  fireEvent.press(screen.getByRole('button', { name: 'Apply WELCOME10' }));
  fireEvent.press(await screen.findByRole('button', { name: 'YAY!' }));
  expect(applied()[1]?.params).toMatchObject({ referrer: { type: 'list-item', title: 'WELCOME10' } });
  expect(screen.queryByTestId('coupon-input')).toBeNull();
  expect(screen.queryByText('YAY!')).toBeNull();
  expect(screen.getByTestId('coupon-applied-text')).toHaveTextContent('WELCOME10 Applied');

  fireEvent.press(screen.getByRole('button', { name: 'Remove WELCOME10' }));
  await waitForElementToBeRemoved(() => screen.queryByTestId('coupon-applied-text'));
  expect(screen.getByTestId('apply-coupon-button')).toBeVisible();
  defaultHooks.removeFilter('shopify-coupons-list', 'test');
  defaultHooks.removeFilter('app-coupon-is-valid', 'test');
});

test.each([
  ['  LINEN15 ', 'LINEN15'],
  ['TWENTY-LETTERS-AS-ONE', 'TWENTY-LETTERS-AS-ON...'],
  ['TWENTY-LETTERS-AS-IS', 'TWENTY-LETTERS-AS-IS'],
])('the code "%s" shows as "%s"', (code, shown) => expect(shortCode(code)).toBe(shown));

test.each(['cartPageCheckout', 'cartPageV2'])(
  'on %s, a bag that could not be read is not called empty',
  async (pageId) => {
    configureShop({});
    await shop.fillBag('silk-knit-tie');
    openCart({}, { blockDataError: new Error('503') }, pageId);
    expect(await screen.findByText('Something went wrong')).toBeVisible();
    expect(screen.getByRole('button', { name: 'RETRY' })).toBeVisible();
    expect(screen.queryByText('Your Cart is Empty')).toBeNull();
    screen.unmount();

    openCart({ lines: { nodes: [] } }, { blockDataError: new Error('503') }, pageId);
    expect(await screen.findByText('Your Cart is Empty')).toBeVisible();
    expect(screen.queryByText('Something went wrong')).toBeNull();
  },
);

const struck = { textDecorationLine: 'line-through' } as const;

test.each(['cartPageCheckout', 'cartPageV2'])(
  'on %s, a reduced bag tells what it would have come to',
  async (pageId) => {
    configureShop({});
    const money = (amount: string) => ({ amount, currencyCode: 'INR' });
    const estimatedCost = { subtotalAmount: money('1290.0'), totalAmount: money('1161.0') };
    openCart({ ...(await shop.fillBag('silk-knit-tie')), estimatedCost }, {}, pageId);
    const bar = within(await screen.findByTestId('checkout-button'));
    expect(bar.getByText(/1161/)).not.toHaveStyle(struck);
    expect(bar.getByText(/1290/)).toHaveStyle(struck);
  },
);

const olderCart = { lineItems: { edges: [{}] } };
const address1 = '8 Thread Lane';

test.each<[UnknownRecord, UnknownRecord, string[]]>([
  [{}, {}, ['A gift']],
  [{ show_order_notes: 1, show_apply_coupon: '1' }, {}, ['Order Notes', 'Apply Coupon', 'A gift']],
  [{ enable_native_checkout: true }, olderCart, ['A gift', 'Choose Address', 'Choose']],
  [
    { enable_native_checkout: '1' },
    { ...olderCart, shippingAddress: { address1, city: 'Pune' } },
    ['A gift', 'Delivering to', `${address1} Pune`, 'Change'],
  ],
])('with %j and %j, the foot of the bag has %j', async (settings, data, seen) => {
  configureShop(settings);
  openCart({ ...(await shop.fillBag('silk-knit-tie')), ...data });
  await screen.findByText('A gift');
  const all = ['Order Notes', 'Apply Coupon', 'A gift', 'Choose Address', 'Choose', 'Delivering to'];
  const texts = [...all, `${address1} Pune`, 'Change'];
  expect(texts.filter((text) => screen.queryByText(text))).toEqual(seen);
});

test.each([
  [true, 0],
  ['true', 1],
])('gifts that the shop hides with %j show %d times', async (hide_free_gift_cart_message, times) => {
  const id = 'plovista-free-gift';
  configureShop({});
  const { plugins, setPlugins } = appPluginStoreApi().getState();
  setPlugins({ ...plugins, [id]: { id, settings: { hide_free_gift_cart_message } } });
  openCart(await shop.fillBag('silk-knit-tie'));
  await screen.findByTestId('checkout-button');
  expect(screen.queryAllByText('A gift')).toHaveLength(times);
});
