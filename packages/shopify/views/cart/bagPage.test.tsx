import { registerTable, renderPage } from '@plovista/app/testing/page';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, screen, waitFor, waitForElementToBeRemoved } from '@testing-library/react-native';
import { cartActions } from '../../actions/cart/cartActions';
import { cartBlocks } from '../../blocks/cart/cartBlocks';
import { getCart } from '../../data/cart/stored/storedCart';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';

const shop = openShop(cartActions);
const logged = jest.spyOn(console, 'error').mockImplementation();

beforeEach(() => {
  registerTable(cartBlocks);
  configureShop({});
  logged.mockClear();
});

/** The page of the bag, as one with these blocks shows it. */
const openBag = (blockData: unknown, ...blocks: BlockRecord[]) =>
  renderPage(blocks, { pageId: 'cartPageCheckout', blockData });

const lines: BlockRecord = { name: 'shopify/cart-line-items' };
const notes: BlockRecord = {
  name: 'plovista/order-notes',
  attributes: { orderNote: '{{blockData.note}}' },
};
const stopDown = () =>
  shop.backend.faults.push({ match: '/shopify', sent: 'mutation CartManage', status: 503, times: 1 });

test('minus at 1 takes a line out, the last one too', async () => {
  openBag(await shop.fillBag('silk-knit-tie', 'navy-pique-polo'), lines);
  for (const { merchandise } of getCart()?.lines.nodes ?? []) {
    fireEvent.press(screen.getByTestId('cart-line-items-item-0-quantity-decrement'));
    await waitForElementToBeRemoved(() => screen.queryByText(merchandise.product.title));
  }
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('while the shop is down, a line stays and its controls are free again', async () => {
  openBag(await shop.fillBag('silk-knit-tie'), lines);
  for (const name of ['One more', /^Remove/]) {
    stopDown();
    fireEvent.press(screen.getByRole('button', { name }));
    expect(screen.getByRole('button', { name })).toBeDisabled();
    await waitFor(() => expect(screen.getByRole('button', { name })).toBeEnabled());
    expect(shop.messages()).toHaveLength(1);
    shop.dispatched.length = 0;
  }
  expect(screen.getByTestId('cart-line-items-item-0-quantity')).toHaveTextContent('1');
});

test('a note stays in its open sheet until the shop has it', async () => {
  openBag(await shop.fillBag('silk-knit-tie'), notes);
  fireEvent.press(screen.getByRole('button', { name: 'Add Note' }));
  fireEvent.changeText(screen.getByTestId('note-field'), 'Ring twice');
  stopDown();
  const save = () => screen.getByRole('button', { name: 'Save Note' });
  fireEvent.press(save());
  fireEvent.press(save());
  expect(save()).toBeBusy();
  await waitFor(() => expect(save()).not.toBeBusy());
  expect(shop.messages()).toEqual(['Error updating order notes']);
  expect(screen.getByTestId('note-field')).toHaveProp('value', 'Ring twice');

  fireEvent.press(save());
  await waitForElementToBeRemoved(() => screen.queryByTestId('note-field'));
  expect(screen.getByTestId('order-note')).toHaveTextContent('Ring twice');
  expect(getCart()?.note).toBe('Ring twice');
  expect(shop.dispatched.filter(({ action }) => action === 'ADD_ORDER_NOTE')).toHaveLength(2);
});

test('a note that is being written stays when the bag brings another one', async () => {
  const cart = await shop.fillBag('silk-knit-tie');
  const { page } = openBag(cart, notes);
  const field = () => screen.getByTestId('note-field');
  fireEvent.press(screen.getByRole('button', { name: 'Add Note' }));
  act(() => page().setBlockData({ ...cart, note: 'From the web store' }));
  expect(field()).toHaveProp('value', 'From the web store');
  fireEvent.changeText(field(), 'Ring twice');
  act(() => page().setBlockData({ ...cart, note: 'From another phone' }));
  expect(field()).toHaveProp('value', 'Ring twice');
});

describe('a line', () => {
  const show = async (change: UnknownRecord, settings: UnknownRecord = {}) => {
    configureShop(settings);
    // The shop has no other.
    shop.variantOf('silk-knit-tie').stock = 1;
    const cart = await shop.fillBag('silk-knit-tie');
    const [line] = cart.lines.nodes;
    openBag({ ...cart, lines: { nodes: [{ ...line, ...change }] } }, lines);
  };
  const attributes = [
    { key: 'Monogram', value: 'AP' },
    { key: '_batch', value: '7' },
  ];
  const free = {
    estimatedCost: { amount: { amount: '0' }, totalAmount: { amount: '0', currencyCode: 'INR' } },
  };

  test.each<[string, UnknownRecord, UnknownRecord, string[], string[]]>([
    ['that is a gift', free, {}, ['FREE GIFT'], ['FREE']],
    ['that is free', { ...free, attributes }, {}, ['FREE'], ['FREE GIFT', 'Monogram: AP']],
    ['that is gone', { ...free, quantity: 0 }, {}, ['Out of Stock'], ['FREE GIFT']],
    [
      'with a monogram',
      { attributes },
      { show_custom_attributes_in_cart: true },
      ['Monogram: AP'],
      ['_batch: 7'],
    ],
  ])('%s says so', async (_, change, settings, seen, unseen) => {
    await show(change, settings);
    for (const text of seen) expect(screen.getByText(text)).toBeVisible();
    for (const text of unseen) expect(screen.queryByText(text)).toBeNull();
  });

  test('has no controls that plug-ins forbid', async () => {
    const hooks = ['shopify-cart-can-remove-item', 'shopify-cart-can-update-line-item'] as const;
    for (const hook of hooks) addFilter(hook, 'test', () => false);
    await show({});
    for (const hook of hooks) defaultHooks.removeFilter(hook, 'test');
    expect(screen.getAllByRole('button')).toHaveLength(1);
  });
});

test.each<[UnknownRecord, boolean, string[]]>([
  [{}, false, ['cart-mrp', 'cart-amount']],
  [{}, true, ['cart-mrp', 'cart-savings', 'cart-amount']],
  [{ hide_total_mrp_cart: true }, true, ['cart-savings', 'cart-amount']],
  [{ hide_total_mrp_cart: true, hide_total_amount_cart: true }, false, []],
])('with %j and savings %s, the sums are %j', async (settings, saves, rows) => {
  configureShop(settings);
  const cart = await shop.fillBag('silk-knit-tie');
  const off = [{ discountedAmount: { amount: '100' }, discountApplication: {} }];
  openBag({ ...cart, discountAllocations: saves ? off : [] }, { name: 'shopify/cart-summary-table' });
  expect(screen.getByText('Price Details (1 Item)')).toBeVisible();
  const all = ['cart-mrp', 'cart-savings', 'cart-amount'];
  expect(all.filter((id) => screen.queryByTestId(id))).toEqual(rows);
});
