/*
 * Checks where the plugin puts its block among those of the bag's page, and then what that block
 * offers and does when pressed. Each page comes from bagWith, which activates the plugin with the
 * given settings and runs the page's blocks through the filter. The later tests render that page
 * with a filled bag and read the offers from the labels of their buttons.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { addFilter, applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import type { BlockTable, UnknownRecord } from '@plovista/core/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { upsell } from './upsell';

const shop = openShop();
beforeAll(() => registerTable(upsell.blocks as BlockTable));
// Takes away what activate added, so that the settings of one test do not act in the next.
afterEach(() => defaultHooks.removeFilter('inapp-page-data-response', 'blocks'));

function bagWith(settings: UnknownRecord, ids: string[]) {
  // The given settings come last, so a test can switch the display off again.
  upsell.activate({ id: upsell.id, settings: { display_plovista_upsell_cart: '1', ...settings } });
  const blocks = ids.map((clientId) => ({ name: clientId, clientId }));
  return applyFilters('inapp-page-data-response', { blocks }, { pageId: 'cartPageCheckout' });
}

/**
 * The position is sent together with the flag that puts it in force.
 */
const at = (plovista_upsell_position_cart: unknown) => ({
  override_plovista_upsell_position_cart: true,
  plovista_upsell_position_cart,
});

// Without a position the block goes before "cart-summary-table", or between "summary" and "end"
// where there is no such table. "0" gives the same place as none, and "top" the very first. A page
// that already has the block gets no second one.
test.each<[UnknownRecord, string[], string[]]>([
  [{}, ['lines', 'cart-summary-table', 'end'], ['lines', 'upsell-cart', 'cart-summary-table', 'end']],
  [{}, ['lines', 'summary', 'end'], ['lines', 'summary', 'upsell-cart', 'end']],
  [at('0'), ['lines', 'cart-summary-table'], ['lines', 'upsell-cart', 'cart-summary-table']],
  [at('top'), ['lines', 'cart-summary-table'], ['upsell-cart', 'lines', 'cart-summary-table']],
  [{}, ['upsell-cart', 'end'], ['upsell-cart', 'end']],
  [{ display_plovista_upsell_cart: false }, ['lines', 'end'], ['lines', 'end']],
])('with %j, a bag of %j becomes %j', (settings, ids, all) => {
  expect(bagWith(settings, ids).blocks?.map(({ clientId }) => clientId)).toEqual(all);
});

/**
 * Cuts the 13 characters of "Add to cart: " off each label, which leaves the title.
 */
const offered = () =>
  screen
    .queryAllByRole('button', { name: /^Add to cart: / })
    .map(({ props }) => props.accessibilityLabel.slice(13));

test('the list offers what goes with the first product and is not in the bag yet', async () => {
  // "abc" is no number, so the list falls back to its limit of 2.
  const page = bagWith({ upsell_ui: '0', num_of_product_cart: 'abc' }, []);
  const view = renderPage(page, { blockData: await shop.fillBag('full-grain-leather-belt') });
  await waitFor(() => expect(offered()).toHaveLength(2));
  const [first = ''] = offered();
  const { handle } = shop.records.products.find(({ title }) => title === first) ?? {};
  await act(async () => view.page().setBlockData(await shop.fillBag(String(handle))));
  // The product now in the bag must leave the offer, and the count below shows that another fills
  // its place.
  await waitFor(() => expect(offered()).not.toContain(first));
  expect(offered()).toHaveLength(2);
});

test('what is off sale has no way into the bag', async () => {
  const product = { node: { id: 'belt', title: 'Belt', tags: ['_plovista_disable_purchase'] } };
  renderPage([{ name: 'plovista/upsell-product-item', clientId: 'item' }], { blockData: product });
  expect(await screen.findByText('Belt')).toBeVisible();
  // The title is on the screen, so this shows that only the button is missing and not the whole
  // row.
  expect(offered()).toEqual([]);
});

test('what is made to measure opens its page, though it has one variant only', async () => {
  addFilter('product-needs-page', 'test', () => true);
  const page = bagWith({ upsell_ui: '0' }, []);
  const { dispatched } = renderPage(page, {
    blockData: await shop.fillBag('charcoal-pleated-dress-trousers'),
  });
  await waitFor(() => expect(offered().length).toBeGreaterThan(0));
  const [first] = screen.getAllByRole('button', { name: /^Add to cart: / });
  if (first) fireEvent.press(first);
  await waitFor(() => expect(dispatched.at(-1)?.action).toBe('OPEN_PRODUCT_DETAIL'));
  // The clean-up after each test covers only the page's filter, so this one is removed by hand.
  defaultHooks.removeFilter('product-needs-page', 'test');
  // Looks through all that was dispatched, since the last action alone would not show an earlier
  // adding to the bag.
  expect(dispatched.map(({ action }) => action)).not.toContain('ADD_TO_CART_V2');
});

test('an empty bag shows nothing of it', () => {
  const page = bagWith({}, []);
  // Without a first line there is no product to recommend for, so not even the title may appear.
  renderPage(page, { blockData: { lines: { nodes: [] } } });
  expect(screen.queryByText('Frequently bought together')).toBeNull();
});

test('a product that can be chosen in several ways opens its page', async () => {
  const page = bagWith({ upsell_ui: '0' }, []);
  const { dispatched } = renderPage(page, { blockData: await shop.fillBag('silk-knit-tie') });
  await waitFor(() => expect(offered()).toHaveLength(2));
  // This product has several variants, so the press must ask for a choice instead of adding one.
  fireEvent.press(screen.getByRole('button', { name: /^Add to cart: Linen Pocket Square/ }));
  // Exactly two actions are expected, the message first and then the product's page.
  await waitFor(() => expect(dispatched).toHaveLength(2));
  expect(dispatched).toMatchObject([
    { action: 'SHOW_MESSAGE', params: { title: 'Please select a product variant' } },
    { action: 'OPEN_PRODUCT_DETAIL' },
  ]);
});
