/*
 * Follows a bundle from the list through its detail page into the cart, and checks the rules of
 * selection by themselves. The first tests draw real blocks against a test shop and read what was
 * dispatched, shown as a message or stored in the cart. The later ones use a handmade belt,
 * without the shop's catalogue, and the table at the end calls chooseOption and toBundleLines
 * directly.
 */
import { registerTable, renderBlock, renderPage } from '@plovista/app/testing/page';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { queryBlocks } from '@plovista/shopify/blocks/queries/queryBlocks';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type BundleItemSelection, beginSelection, chooseOption, toBundleLines } from './bundleSelection';
import { ProductBundleDetailView } from './ProductBundleDetailView';
import { type ProductBundle, registerBundleQuery } from './productBundle';
import { productBundles } from './productBundles';

const shop = openShop(cartActions);
jest.spyOn(console, 'error').mockImplementation();

// The extension's activate is not run here, so its query is registered by hand. The list page also
// names a block that the extension does not define, hence the two tables together.
beforeAll(() => {
  registerBundleQuery();
  registerTable({ ...queryBlocks, ...(productBundles.blocks as typeof queryBlocks) });
});

/**
 * The index picks among buttons of the same name, from the top of the page. If there are fewer
 * buttons nothing is pressed, and the test fails at a later expectation.
 */
const press = (name: string, index = 0) => {
  const button = screen.getAllByRole('button', { name })[index];
  if (button) fireEvent.press(button);
};

/** Opens "A Week in Goa" from the list of bundles. */
async function openGoa(): Promise<ProductBundle> {
  const list = renderPage(productBundles.pages?.productBundleList ?? {});
  await screen.findByText('A WEEK IN GOA');
  expect(screen.getAllByText('+1 ITEMS')).toHaveLength(1);
  press('EXPLORE BUNDLES: A Week in Goa');
  // Taken from the dispatched action rather than from a fixture, so the detail page gets exactly
  // what the card sends along.
  const opened = shop.dispatched.find(({ pageId }) => pageId === 'ProductBundleDetail');
  // The list goes before the detail page is drawn, so that later queries cannot find its titles
  // and buttons.
  list.unmount();
  const blockData = opened?.params?.pageData as ProductBundle;
  renderBlock(ProductBundleDetailView, { blockData });
  return blockData;
}

test('three garments of a bundle, picked in their sizes, are bought in one change of the bag', async () => {
  const { id } = await openGoa();
  // With nothing ticked the button bears this title, and pressing it yields a message and no
  // purchase.
  press('Choose Items to add');
  expect(shop.messages()).toEqual(['Please select any product to continue']);

  // A chosen size renames its button from "Select Size" to "Size: M", so the next round finds the
  // next product that is still open. Size is the last open option each time, which ticks the
  // product without a press on its checkbox.
  for (const size of ['M', '32', 'L']) {
    press('Select Size');
    press(size);
  }
  // Index 1 is the second product, which is why "Sage / 32" is expected twice below.
  press('One more', 1);
  expect(screen.getByText('(3/4)')).toBeVisible();
  press('Add items to cart');
  press('Add items to cart');
  await waitFor(() => expect(shop.dispatched.at(-1)?.pageId).toBe('cartPageCheckout'));

  const lines = getCart()?.lines.nodes ?? [];
  expect(lines.map(({ merchandise, quantity }) => [merchandise.title, quantity])).toEqual([
    ['Ecru / M', 1],
    ['Sage / 32', 2],
    ['Sand / L', 1],
  ]);
  const ofBundle = [
    { key: '_bundle_id', value: id },
    { key: 'bundle_name', value: 'A Week in Goa' },
  ];
  for (const { attributes } of lines) expect(attributes).toMatchObject(ofBundle);
  // The button was pressed twice in a row, yet the purchase must run only once.
  expect(shop.dispatched.filter(({ action }) => action === 'MANAGE_CART')).toHaveLength(1);
});

// The filter has to be in place before the page is drawn. It comes off right after that, so that
// it does not reach other tests. One of the four products then has no checkbox, which leaves
// three.
test('what is made to measure leads to its page, and is no part of what the bundle buys', async () => {
  addFilter('product-needs-page', 'test', (_, { title }) => title === 'White Piqué Polo');
  await openGoa();
  defaultHooks.removeFilter('product-needs-page', 'test');
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);
  press('SELECT OPTION: White Piqué Polo');
  await waitFor(() =>
    expect(shop.dispatched.at(-1)).toMatchObject({
      action: 'OPEN_PRODUCT_DETAIL',
      params: { pageData: { node: { title: 'White Piqué Polo' } } },
    }),
  );
});

test('a failed purchase says so, and the choice stays', async () => {
  await openGoa();
  press('Select Size');
  press('M');
  // The fault is set only now, because the bundle itself had to load first.
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  press('Add items to cart');
  await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
  await waitFor(() => expect(screen.getByText('Add items to cart')).toBeVisible());
  // One product is still ticked out of four, so the shopper can try again without choosing anew.
  expect(screen.getByText('(1/4)')).toBeVisible();
});

/** A belt of one leather in two sizes and two widths, of which the shop has no wide one in M. */
const belt: ProductRecord = {
  id: 'belt',
  options: [
    { name: 'Leather', values: ['Brown'] },
    { name: 'Size', values: ['S', 'M'] },
    { name: 'Width', values: ['Slim', 'Wide'] },
  ],
  variants: {
    edges: ['S Slim', 'S Wide', 'M Slim'].map((text) => {
      const [size = '', width = ''] = text.split(' ');
      // Leather has a single value, and no test chooses it. That the belt still gets ticked after
      // Size and Width shows that beginSelection fills it in.
      const selectedOptions = [
        { name: 'Leather', value: 'Brown' },
        { name: 'Size', value: size },
        { name: 'Width', value: width },
      ];
      // The id is the readable text, so expected lines can be written as "S Slim".
      return { node: { id: text, selectedOptions } };
    }),
  },
};

// Both belts have the same options and differ in the tag. One checkbox and one size button for two
// products show that the tagged one offers neither.
test('a product that the shop has taken off sale can be looked at, and not be picked', () => {
  const nodes = [belt, { ...belt, id: 'old belt', title: 'Old', tags: ['_plovista_disable_purchase'] }];
  const blockData: ProductBundle = { id: 'bundle', bundled_products: { references: { nodes } } };
  renderBlock(ProductBundleDetailView, { blockData });
  expect(screen.getByText('Old')).toBeVisible();
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  expect(screen.getAllByRole('button', { name: 'Select Size' })).toHaveLength(1);
});

/**
 * Replays the choices in order on a fresh selection, each step starting from the result of the one
 * before.
 */
const choose = (...values: [name: string, value: string][]): BundleItemSelection =>
  values.reduce((item, value) => chooseOption(belt, item, value), beginSelection(belt));
/**
 * Size leaves Width open; Width then completes the choice, so this is ticked, with quantity 1 and
 * the variant "S Slim".
 */
const slim = choose(['Size', 'S'], ['Width', 'Slim']);

// Size alone leaves the belt unticked, so nothing is wanted. Wide in M completes the options and
// ticks the belt, but no variant matches: two items are wanted and one line results, so the whole
// purchase is held back with a message.
test.each<[string, BundleItemSelection[], string[] | string]>([
  ['a choice that is not complete', [choose(['Size', 'S'])], 'Please select any product to continue'],
  ['the last option ticks it', [beginSelection(belt), slim], ['S Slim']],
  ['none of a ticked one', [{ ...slim, quantity: 0 }], 'Please select any product to continue'],
  [
    'some, and none of another',
    [{ ...slim, quantity: 0 }, choose(['Size', 'M'], ['Width', 'Slim'])],
    ['M Slim'],
  ],
  [
    'a combination that there is not',
    [slim, choose(['Size', 'M'], ['Width', 'Wide'])],
    'Please select all variant options to continue',
  ],
])('%s', (_, items, expected) => {
  const lines = toBundleLines({ id: 'bundle' }, items);
  expect(typeof lines === 'string' ? lines : lines.map(({ variantId }) => variantId)).toEqual(expected);
});
