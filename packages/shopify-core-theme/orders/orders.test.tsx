/*
 * Tests the order blocks by rendering single blocks and whole pages against one sample order. Two
 * sets of pages are involved: orderPages from the shopify package holds the order detail and
 * checkout pages, while themePages holds this theme's page of thanks. The theme's blocks are
 * registered once for all tests, and the shop's settings are put in place before each. Presses are
 * checked through shop.dispatched, which lists the actions sent.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerTable, registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import { lightColors } from '@plovista/app/theme/colors';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { orderPages } from '@plovista/shopify/pages/orderPages';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { Card } from '@plovista/ui/content/card/Card';
import { TableCell } from '@plovista/ui/rows/TableCell';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OrderCard } from './OrderCard';
import { OrderDetailHeader } from './OrderDetailHeader';
import { OrderPriceSummary } from './OrderPriceSummary';
import { orderBlocks } from './orderBlocks';
import { orderPages as themePages } from './orderPages';
import { statusColor } from './statusColor';
import { priceOfLine } from './success/successTexts';

const shop = openShop();
registerTemplateFunctions();
registerTable(orderBlocks);
// The header is drawn as a bare text of its orderDate attribute, so the last test can read the
// date that the page passes to it.
registerViews({
  'plovista/card': Card,
  'plovista/error-block': ErrorBlock,
  'plovista/order-detail-header': ({ attributes }) => <Text>{`Placed on ${attributes.orderDate}`}</Text>,
  'plovista/table-cell': TableCell,
});
// One test configures the shop to hide the fulfilment status, so the settings are made anew before
// each test. The money format makes amounts such as 350.0 read "₹350".
beforeEach(() => {
  configureShop();
  shopConfig.set({ shop: { moneyFormat: '₹{{amount}}' } });
});

const money = (amount: string) => ({ amount, currencyCode: 'INR' });
/**
 * Original and discounted totals start out equal. The extra fields are spread last, so a test can
 * replace either of them or add a variant.
 */
const line = (title: string, quantity: number, total: string, more: object = {}) => ({
  node: {
    title,
    quantity,
    currentQuantity: quantity,
    originalTotalPrice: money(total),
    discountedTotalPrice: money(total),
    ...more,
  },
});
/**
 * The price of 90 differs on purpose from the 100 a piece that the Polo line's total gives, so a
 * test can tell which of the two was used.
 */
const variant = {
  title: 'Navy / M',
  price: money('90.0'),
  image: { url: 'https://a/b.png' },
  product: { id: 'p' },
};
/**
 * All pictures of a parcel share one address, so the counts in the tests also show that equal
 * pictures are counted separately.
 */
const parcel = (number: string, pictures: number, url?: string) => ({
  trackingCompany: 'Bluebird',
  trackingInfo: [{ number, url }],
  fulfillmentLineItems: { nodes: Array.from({ length: pictures }, () => ({ lineItem: { variant } })) },
});

/**
 * The amounts fit together: lines of 300 and 80, a subtotal of 330 and delivery of 20 for a total
 * of 350. The second line has no variant, the second parcel no url and the billing address no last
 * name, which covers the cases with missing data.
 */
const order = {
  name: '#1042',
  processedAt: '2025-01-05T12:00:00Z',
  fulfillmentStatus: 'PARTIALLY_FULFILLED',
  financialStatus: 'PARTIALLY_REFUNDED',
  email: 'mira@a.example',
  lineItems: { edges: [line('Polo', 3, '300.00', { variant }), line('Tie', 1, '80.00', { variant: null })] },
  successfulFulfillments: [parcel('A1', 5, 'https://track.example/A1'), parcel('B2', 2)],
  subtotalPrice: money('330.0'),
  totalShippingPrice: money('20.0'),
  totalTax: money('12.0'),
  totalPrice: money('350.0'),
  shippingAddress: {
    firstName: 'Mira',
    lastName: 'Shah',
    address1: '7 Hill Road',
    city: 'Pune',
    country: 'India',
    zip: '411001',
  },
  billingAddress: { firstName: 'Mira', lastName: null, city: 'Pune' },
};

describe('the status of an order', () => {
  // "toString" is a name that plain objects inherit. It must get the same fallback colour as a
  // missing status, which the own-key check in statusColor ensures.
  it.each([
    ['SCHEDULED', '#000000'],
    ['ON_HOLD', '#ffae42'],
    ['FULFILLED', '#30A479'],
    ['toString', '#475569'],
    [undefined, '#475569'],
  ])('%s has its colour', (status, color) => {
    expect(statusColor(lightColors, status)).toBe(color);
  });

  it('stands on the card unless the shop hides it', async () => {
    configureShop({ hideOrderFulfillment: true });
    renderBlock(OrderCard, { blockData: { node: order } });
    expect(screen.queryByText('PARTIALLY_FULFILLED')).toBeNull();
    // 300 for 3 pieces makes 100 each, not the variant's 90.
    expect(screen.getByText('3 x ₹100')).toBeOnTheScreen();
    await act(async () => fireEvent.press(screen.getByRole('button')));
    expect(shop.dispatched).toMatchObject([{ pageId: 'orderDetail', params: { pageData: { node: order } } }]);
  });

  // The filters sit on the shared default bus, so they are removed at the end to keep them out of
  // the tests that follow.
  it('reads as plug-ins have it, and is followed by what they offer', async () => {
    const Again = ({ attributes }: Pick<BlockViewProps<{ note?: string }>, 'attributes'>) => (
      <Text>{attributes.note}</Text>
    );
    addFilter('plovista-order-detail-footer', 'test', (items) => [...items, Again]);
    addFilter('custom-order-status', 'test', (status) => status?.toLowerCase());
    renderBlock(OrderDetailHeader, { blockData: { node: order }, attributes: { note: 'Order again' } });
    expect(await screen.findByText('partially_fulfilled')).toBeOnTheScreen();
    expect(screen.getByText('Order again')).toBeOnTheScreen();
    for (const hook of ['plovista-order-detail-footer', 'custom-order-status'])
      defaultHooks.removeFilter(hook, 'test');
  });
});

describe('the page of an order', () => {
  // Renders the order detail page for a given node; null plays an order that did not arrive.
  const open = (node: object | null, options = {}) =>
    renderPage(orderPages.orderDetail ?? {}, { blockData: { node }, ...options });

  it('shows its parcels, its lines, where it goes and what it costs', async () => {
    open(order);
    expect(await screen.findByText('Tracking Id: A1')).toBeOnTheScreen();
    expect(screen.getByText('Jan 5th 25')).toBeOnTheScreen();
    // The first parcel has five pictures, two of which are drawn.
    expect(screen.getByText('+3')).toBeOnTheScreen();
    fireEvent.press(screen.getByRole('button', { name: 'Copy B2' }));
    // The second parcel can't be followed.
    fireEvent.press(screen.getByRole('button', { name: 'Track' }));
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Polo' })));
    // The actions must come in the order of the presses, and their number must match too. Further
    // fields on an action are allowed.
    expect(shop.dispatched).toMatchObject([
      { action: 'COPY_TO_CLIPBOARD', text: 'B2' },
      { action: 'OPEN_IN_WEBVIEW', url: 'https://track.example/A1' },
      { action: 'OPEN_PRODUCT', productId: 'p' },
    ]);
    expect(screen.getByText('India - 411001')).toBeOnTheScreen();
    expect(screen.getByText('₹350')).toBeOnTheScreen();
  });

  it('has no parcels before anything is sent', async () => {
    open({ ...order, successfulFulfillments: [] });
    // Waiting for a line of the order first makes sure the page has been drawn, so the missing
    // heading below means something.
    expect(await screen.findByText('Tie')).toBeOnTheScreen();
    expect(screen.queryByText('Fulfillment Status')).toBeNull();
  });

  // With an error in the page state, RETRY sends the current action again with replacePage added
  // to its params. Once the error is cleared and there is still no order, the page says that it
  // could not be found.
  it('can be opened again when the shop could not be reached, and not when it has no such order', () => {
    const currentAction = { action: 'OPEN_INAPP_PAGE', pageId: 'orderDetail', params: { orderId: 'o' } };
    const { page } = open(null, { currentAction, pageState: { blockDataError: new Error('offline') } });
    fireEvent.press(screen.getByText('RETRY'));
    expect(shop.dispatched).toEqual([{ ...currentAction, params: { orderId: 'o', replacePage: true } }]);
    act(() => page().setPageStateVar('blockDataError', null));
    expect(screen.getByText('This order could not be found')).toBeOnTheScreen();
    expect(screen.queryByText('Delivery Address')).toBeNull();
  });
});

it('tells how the total of an order comes about', () => {
  renderBlock(OrderPriceSummary, { blockData: { node: order } });
  // The pattern matches each text that is not empty, in the order drawn, so the comparison fails
  // on an extra, missing or misplaced row.
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  const rows = ['Cart Total', '₹380', 'Savings', '₹50', 'Delivery', '₹20', 'Total Paid', '₹350'];
  expect(texts).toEqual(['Price Details', ...rows]);
});

describe('the page of thanks', () => {
  const open = (node: object | null) => renderPage(themePages.thankYou ?? {}, { blockData: { node } });

  it('sums up the order', () => {
    open(order);
    for (const text of ['Order #1042', 'x3', '₹300', 'Mira Shah', 'Mira', 'Flat Rate', 'Partially Refunded'])
      expect(screen.getByText(text)).toBeOnTheScreen();
    // The Tie was bought once, and a quantity of 1 gets no badge.
    expect(screen.queryByText('x1')).toBeNull();
  });

  // The banner and the footer button don't depend on the order, so the customer can still go home
  // from here.
  it('leads on also when the shop does not give the order', () => {
    open(null);
    expect(screen.getByText('Thank You!')).toBeOnTheScreen();
    expect(screen.queryByText(/^Order/)).toBeNull();
    fireEvent.press(screen.getByText('Continue Shopping'));
    expect(shop.dispatched).toEqual([{ action: 'GO_TO_HOME' }]);
  });

  // The discounted total comes first, even when it is 0, then the variant's price, then the
  // original total.
  it.each([
    [{ discountedTotalPrice: money('0.0'), variant }, '0.0'],
    [{ discountedTotalPrice: null, variant }, '90.0'],
    [{ discountedTotalPrice: null, variant: null }, '80.00'],
  ])('knows what a line came to: %#', (more, amount) => {
    expect(priceOfLine(line('Tie', 1, '80.00', more).node as OrderLine)?.amount).toBe(amount);
  });
});

// This page gets a list of orders as blockData, not a single node. It shows the variant's own
// price, 90, where the order card shows 100 for the same line.
it('lists the newest order after the older checkout', async () => {
  renderPage(orderPages.orderCompleteDetail ?? {}, { blockData: [{ node: order }] });
  expect(await screen.findByText('Polo (Navy / M)')).toBeOnTheScreen();
  expect(screen.getByText('₹90 x 3')).toBeOnTheScreen();
  expect(screen.getByText('Tie')).toBeOnTheScreen();
  expect(screen.getByText('₹350')).toBeOnTheScreen();
  expect(screen.getByText('Placed on Jan 5th 25')).toBeOnTheScreen();
});
