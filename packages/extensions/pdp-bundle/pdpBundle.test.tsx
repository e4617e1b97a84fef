/*
 * Tests the bundle from the block on the page to the bag, against a test shop whose stock, faults
 * and requests the tests can reach. Most draw the block, tap through the sheet, then compare the
 * bag and the messages. Where a garment sells out, its stock is changed after the sheet has
 * opened, so the sheet still offers it and the purchase is what fails. The smaller tests call the
 * item functions directly with garments made from a table of sizes.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ProductEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BundlePicture } from './BundlePicture';
import { describeItem, firstChoice, toLines } from './bundleItems';
import { PdpBundle } from './PdpBundle';

const shop = openShop(cartActions);
// Replaces console.error with a function that does nothing, so errors logged during these tests
// aren't printed.
jest.spyOn(console, 'error').mockImplementation();

/**
 * Pairs of variant title and quantity in the order of the lines, so comparing them checks the
 * order as well. Without a cart the list is empty.
 */
const bag = () =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => [merchandise.title, quantity]) ?? [];
/**
 * Throws unless exactly one button matches. Inside waitFor it is therefore tried again until the
 * title appears, and then taps once.
 */
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

async function drawBundle(handle: string) {
  const { id } = shop.variantOf(handle).product;
  const { data } = await shop.client().products({ ids: [id] });
  return renderBlock(PdpBundle, { blockData: data.data?.products.edges[0] });
}

/**
 * The total appears only after the companions have loaded, so waiting for it makes sure that there
 * is a block to tap. Three polos at 1,690 make 5,070.
 */
async function openBundle() {
  await drawBundle('navy-pique-polo');
  await screen.findByText('Buy all for ₹ 5,070');
  press(/^Buy all/);
}

/**
 * Finds the sheet by its default title. The block's default differs in its capitals, 'Frequently
 * bought together', so it doesn't match.
 */
const sheet = () => screen.queryByText('Frequently Bought Together');

test('what is ticked comes into the bag in the chosen sizes, once, and the sheet closes', async () => {
  await openBundle();
  // Takes one of the three out: 5,070 less 1,690 is the 3,380 expected below.
  fireEvent.press(screen.getByRole('checkbox', { name: 'Terracotta Piqué Polo' }));
  // Companions are listed before the page's product, so the first M isn't that of the navy polo.
  const [white] = screen.getAllByRole('button', { name: 'M' });
  if (white) fireEvent.press(white);
  const buy = screen.getByText('Buy this bundle for ₹ 3,380');
  fireEvent.press(buy);
  // Comes while the first tap is still at work. If both were carried out, the quantities below
  // would be 2.
  fireEvent.press(buy);
  await waitFor(() => expect(shop.messages()).toEqual(['Added to cart']));
  expect(bag()).toEqual([
    ['White / M', 1],
    ['Navy / XS', 1],
  ]);
  // The sheet rests for two seconds after a success, so it is still there when the message
  // arrives.
  expect(sheet()).toBeVisible();
  await waitFor(() => expect(sheet()).toBeNull());
});

test('the picture is that of the chosen colour', async () => {
  const node = { ...garment({ M: 1, L: 1 }).node, images: { edges: [{ node: { url: 'product.jpg' } }] } };
  const variant = { id: 'white', image: { url: 'white.jpg' } };
  const size = { width: 9, height: 9 };
  const draw = (chosen: VariantRecord) =>
    JSON.stringify(render(<BundlePicture product={node} variant={chosen} size={size} />).toJSON());
  expect(draw(variant)).toContain('white.jpg');
  expect(draw({ id: 'plain', image: null })).toContain('product.jpg');
});

test('what is made to measure is no part of it, and has none on its own page', async () => {
  // Marks one polo as needing its own page. As a companion it drops out, which leaves two garments
  // for 3,380; on its own page it gets no companions, so no block.
  addFilter('product-needs-page', 'test', (_, { title }) => title === 'Terracotta Piqué Polo');
  const { unmount } = await drawBundle('navy-pique-polo');
  expect(await screen.findByText('Buy all for ₹ 3,380')).toBeVisible();
  unmount();
  // Emptied so that the count below covers the second drawing alone. Its one request is the
  // product query of drawBundle, which shows that no recommendations were asked for.
  shop.backend.requests.length = 0;
  await drawBundle('terracotta-pique-polo');
  // Lets pending work finish; otherwise the block might be absent only because nothing had been
  // drawn yet.
  await act(async () => {});
  // Removed before the last checks, so that a failure there doesn't leave the filter on for later
  // tests.
  defaultHooks.removeFilter('product-needs-page', 'test');
  expect(screen.queryByText(/^Buy all/)).toBeNull();
  expect(shop.backend.requests).toHaveLength(1);
});

test('each garment begins in the size that the page shows, where there is that one', () => {
  const begin = (stock: Record<string, number>) => firstChoice(garment(stock), { Size: 'L' }).selection.Size;
  // L matches the page and wins. With L at 0 only M is left to choose from. Where nothing matches,
  // maxBy keeps the first choice, here 32.
  expect([begin({ M: 1, L: 1 }), begin({ M: 1, L: 0 }), begin({ 32: 1 })]).toEqual(['L', 'M', '32']);
});

test('what is off sale can’t be ticked', () => {
  const { node } = garment({ M: 2 });
  // There are 2 pieces of M, so firstChoice ticks it; the tag alone makes describeItem take the
  // tick away.
  const product = { node: { ...node, tags: ['_plovista_disable_purchase'] } };
  expect(toLines([describeItem(product, firstChoice(product), [])])).toEqual([]);
});

test('without a success the sheet stays, and says why', async () => {
  await openBundle();
  // Queued once the sheet is open, so that it meets the purchase and not the queries that draw the
  // block.
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  press(/^Buy this bundle/);
  await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
  for (const box of screen.getAllByRole('checkbox')) fireEvent.press(box);
  await waitFor(() => press('Choose products'));
  expect(shop.messages()).toEqual(['Something went wrong', 'Please choose products to add to cart']);
  expect(sheet()).toBeVisible();
  expect(bag()).toEqual([]);
});

test('when one garment has sold out meanwhile, the others come once, however often the shopper taps', async () => {
  await openBundle();
  const missing = shop.variantOf('terracotta-pique-polo');
  const { stock } = missing;
  missing.stock = 0;
  press(/^Buy this bundle/);
  // Each failed tap leaves one message: one from the tap above and three from this loop make four.
  // The tie changes the bag in between, yet the two polos that came in must stay unticked, leaving
  // 1,690.
  for (const count of [1, 2, 3]) {
    await waitFor(() => expect(shop.messages()).toHaveLength(count));
    // A gift, say, may follow.
    await act(async () => void (await shop.fillBag('silk-knit-tie')));
    await waitFor(() => press('Buy this bundle for ₹ 1,690'));
  }
  await waitFor(() => expect(shop.messages()).toHaveLength(4));
  // The shop is shared by the whole file, so the stock is put back.
  missing.stock = stock;
  expect(new Set(shop.messages())).toEqual(new Set(['Terracotta Piqué Polo is sold out.']));
  // Four taps, but one of each polo; the 3 are the ties, one for each round.
  expect(bag()).toEqual([
    ['White / XS', 1],
    ['Navy / XS', 1],
    ['Navy / Regular', 3],
  ]);
});

test('what came in without the others and was taken out again is wanted with the next bundle, also when the bag has it anew', async () => {
  await openBundle();
  const missing = shop.variantOf('terracotta-pique-polo');
  const { stock } = missing;
  missing.stock = 0;
  press(/^Buy this bundle/);
  await screen.findByText('Buy this bundle for ₹ 1,690');
  missing.stock = stock;
  // A quantity of 0 takes the line out of the bag.
  const lineItemsToUpdate = getCart()?.lines.nodes.map(({ id }) => ({ id, quantity: 0 }));
  await act(async () => void (await shop.run({ action: 'MANAGE_CART', params: { lineItemsToUpdate } })));
  // The bag has one navy polo again, as after the partial purchase. That purchase must no longer
  // count, so all three are ticked and the price is back at 5,070.
  await act(async () => void (await shop.fillBag('navy-pique-polo')));
  expect(bag()).toEqual([['Navy / XS', 1]]);
  expect(await screen.findByText('Buy this bundle for ₹ 5,070')).toBeVisible();
});

test.each([
  [
    'others come in',
    [],
    'Buy this bundle for ₹ 1,690',
    [
      ['White / XS', 1],
      ['Navy / M', 1],
    ],
  ],
  ['nothing else is wanted', ['White Piqué Polo'], 'Buy this bundle for ₹ 1,690', [['Navy / M', 1]]],
])(
  'when one garment has sold out meanwhile and %s, the choice stays as it was',
  async (_, left, button, bought) => {
    await openBundle();
    for (const name of ['Terracotta Piqué Polo', ...left])
      fireEvent.press(screen.getByRole('checkbox', { name }));
    // The page's product is the last in the sheet, so the last M is the navy one.
    const navy = screen.getAllByRole('button', { name: 'M' }).at(-1);
    if (navy) fireEvent.press(navy);
    const missing = shop
      .variantOf('navy-pique-polo')
      .product.variants.find(({ title }) => title === 'Navy / M');
    if (!missing) throw new Error('There is no such size');
    const { stock } = missing;
    missing.stock = 0;
    press(/^Buy this bundle/);
    await waitFor(() => expect(shop.messages()).toEqual(['Navy Piqué Polo is sold out.']));
    missing.stock = stock;
    // Only the navy polo is left to buy in both cases: either the white one came in and lost its
    // tick, or it was never wanted. Its size must still be M.
    await waitFor(() => press(button));
    await waitFor(() => expect(shop.messages()).toContain('Added to cart'));
    expect(bag()).toEqual(bought);
  },
);

/** A garment with so many pieces of each size. */
function garment(stock: Record<string, number>): ProductEdge {
  // The size doubles as the variant's id, so bag lines and expected lines can be written as plain
  // sizes.
  const variants = Object.entries(stock).map(([size, quantityAvailable]): { node: VariantRecord } => ({
    node: {
      id: size,
      quantityAvailable,
      availableForSale: quantityAvailable > 0,
      selectedOptions: [{ name: 'Size', value: size }],
    },
  }));
  // Has no media, and useBundle leaves such products out, so this garment suits direct calls but
  // not a drawn bundle.
  return { node: { id: 'p', variants: { edges: variants } } };
}

// Each row gives the name, the stock by size, a size chosen by hand or undefined for firstChoice,
// the variants expected as lines, and the expected shortage.
test.each<[string, Record<string, number>, string | undefined, string[], string | undefined]>([
  ['the first size that there is', { S: 0, M: 2 }, undefined, ['M'], undefined],
  ['a size that is sold out', { S: 0, M: 2 }, 'S', [], 'Out of stock'],
  ['a garment that is sold out', { S: 0, M: 0 }, undefined, [], 'Out of stock'],
  ['the last piece, which the bag has', { L: 1 }, undefined, [], 'Limited stock - Already in your cart'],
  ['the last piece, when it has sold out in the bag', { M: 1 }, undefined, ['M'], undefined],
  ['one more of what the bag has', { L: 2 }, undefined, ['L'], undefined],
])('%s', (_, stock, size, lines, shortage) => {
  const product = garment(stock);
  const choice = size ? { selection: { Size: size }, isTicked: true } : firstChoice(product);
  // The same bag serves each row. Its L line has a piece, so the last L is refused; its M line has
  // 0 pieces, so the last M can still be bought.
  const bag = [
    { variantId: 'L', quantity: 1 },
    { variantId: 'M', quantity: 0 },
  ];
  const item = describeItem(product, choice, bag);
  expect(item.shortage).toBe(shortage);
  expect(toLines([item]).map(({ variantId }) => variantId)).toEqual(lines);
});
