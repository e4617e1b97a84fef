/*
 * Tests the usual card through ProductGridItem, which falls back to it because no filter here
 * names another design. The module variables button and hasChips feed two filters and are read
 * when a card is drawn, so a test sets them before draw. Sample products come from variant and
 * shirt, and the outcome is read from the screen and from the dispatched actions.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { UnknownRecord } from '@plovista/core/types';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ProductGridItem } from './ProductGridItem';

let button = 'none';
/**
 * The filter asks the opposite question, whether chips are disabled, hence the negation where it
 * is added.
 */
let hasChips = true;
addFilter('product-grid-cta-button', 'test', () => button);
addFilter('disable_plp_variation_display', 'test', () => !hasChips);

const price = (amount: string) => ({ amount, currencyCode: 'INR' });
/**
 * The size serves as the variant's id and as its option value, so a test can tell from the id in
 * an action which size was taken. Equal prices by default mean no sale.
 */
const variant = (size: string, now = '900.00', before = '900.00', availableForSale = true) => ({
  node: {
    id: size,
    availableForSale,
    price: price(now),
    compareAtPrice: price(before),
    selectedOptions: [{ name: 'Size', value: size }],
  },
});
/**
 * The option values are taken from the variants' ids, which suits products with Size alone; a
 * product with more options passes its own through more, which is spread last and wins.
 */
const shirt = (variants = [variant('S')], more: UnknownRecord = {}) => ({
  node: {
    id: 'shirt',
    title: 'Linen Shirt',
    options: [{ name: 'Size', values: variants.map(({ node }) => node.id) }],
    variants: { edges: variants },
    priceRange: { minVariantPrice: price('900.00') },
    ...more,
  },
});
const soldOut = [variant('S', '900.00', '900.00', false)];

const draw = (blockData: object = shirt(), attributes: object = {}) =>
  renderBlock(ProductGridItem, {
    attributes: { gridViewListing: true, numColumns: 2, ...attributes },
    blockData,
  });
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

// The cart lives in the app's shared storage, so a line left by one test would turn up in the
// next; the two variables would carry over likewise.
beforeEach(() => {
  configureShop();
  appStorageApi().setState({ shopifyCart: null });
  [button, hasChips] = ['none', true];
});

test('a press opens the product, and the heart saves it', async () => {
  const product = shirt();
  const { dispatched } = draw(product, { wishList: true });
  await press(/^Linen Shirt, .*900/);
  await press('Save Linen Shirt');
  expect(dispatched).toMatchObject([
    { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: product } },
    { action: 'ADD_WISHLIST', params: { id: 'shirt' } },
  ]);
  // This card takes true but not '1' for its heart, whereas the second card shows one for '1'.
  draw(product, { wishList: '1' });
  expect(screen.queryByRole('button', { name: /^Save/ })).toBeNull();
});

interface Scene {
  variants?: typeof soldOut;
  chips?: boolean;
  preOrder?: boolean;
  more?: UnknownRecord;
  /** What a press does. */
  done?: string;
}

const twoSizes = [variant('S'), variant('M')];

// With chips hidden and two sizes there is no way to choose on the card, so the usual button opens
// the product, while grocery mode shows a message. Pre-order changes the button of a sold-out
// product for 'add-cart-button' but not for 'grocery-mode'. Rows without done expect no button,
// and their label serves the test's title alone.
test.each([
  ['nothing', 'none', {}],
  ['nothing for an unheard-of kind', 'buy-on-credit', {}],
  ['ADD TO CART', 'add-cart-button', { variants: twoSizes, done: 'ADD_TO_CART_V2' }],
  ['ADD TO CART', 'add-cart-button', { chips: false, done: 'ADD_TO_CART_V2' }],
  ['SELECT OPTION', 'add-cart-button', { chips: false, variants: twoSizes, done: 'OPEN_PRODUCT_DETAIL' }],
  ['ADD TO WISHLIST', 'add-cart-button', { variants: soldOut, done: 'ADD_WISHLIST' }],
  ['Pre Order', 'add-cart-button', { variants: soldOut, preOrder: true, done: 'ADD_TO_CART_V2' }],
  ['nothing for what is not sold', 'add-cart-button', { more: { tags: ['_plovista_disable_purchase'] } }],
  ['ADD', 'grocery-mode', { done: 'ADD_TO_CART_V2' }],
  ['ADD', 'grocery-mode', { chips: false, variants: twoSizes, done: 'SHOW_MESSAGE' }],
  ['ADD TO WISHLIST', 'grocery-mode', { variants: soldOut, preOrder: true, done: 'ADD_WISHLIST' }],
])('there is %s to press with %s (%#)', async (label, kind, scene: Scene) => {
  const { chips = true, variants, preOrder = false, more, done } = scene;
  configureShop({ enable_pre_order_on_all_out_of_stock_products: preOrder });
  [button, hasChips] = [kind, chips];
  const { dispatched } = draw(shirt(variants, more));
  const found = screen.queryByText(/^(ADD.*|SELECT OPTION|Pre Order)$/);
  // Where done is missing this expects undefined, which is also what a text that was not found
  // gives.
  expect(found?.props.children).toBe(done && label);
  if (found) await press(label);
  expect(dispatched[0]?.action).toBe(done);
});

test('sold out is said, unless it can be ordered all the same', () => {
  draw(shirt(soldOut));
  expect(screen.getByText('Out of Stock')).toBeVisible();
  configureShop({ enable_pre_order_on_all_out_of_stock_products: true });
  draw(shirt(soldOut));
  expect(screen.queryByText('Out of Stock')).toBeNull();
});

test('a size that is chosen on the card brings its own price, and goes into the bag', async () => {
  button = 'add-cart-button';
  // Size S costs the same as before and has no badge; M went from 1000 to 750, and 250 of 1000 is
  // 25 %.
  const { dispatched } = draw(shirt([variant('S'), variant('M', '750.00', '1000.00')]));
  expect(screen.queryByText('25 % OFF')).toBeNull();
  await press('Size M');
  expect(screen.getByText('25 % OFF')).toBeVisible();
  await press('ADD TO CART');
  expect(dispatched[0]?.params).toMatchObject({ quantity: 1, variant: { node: { id: 'M' } } });
});

test('a colour that does not come in the chosen size brings its price, and nothing of it is bought', async () => {
  button = 'add-cart-button';
  // Each text becomes both the id and the options: 'Blue M' gives Color Blue and Size M. Blue S is
  // left out on purpose, as the gap that the test needs.
  const variants = ['Red S', 'Red M', 'Blue M'].map((text) => {
    const [Color = '', Size = ''] = text.split(' ');
    const selectedOptions = Object.entries({ Color, Size }).map(([name, value]) => ({ name, value }));
    return { node: { ...variant(text).node, selectedOptions } };
  });
  const options = [
    { name: 'Color', values: ['Red', 'Blue'] },
    { name: 'Size', values: ['S', 'M'] },
  ];
  const { dispatched } = draw(shirt(variants, { options }));
  // The size is still S at this point, and no variant is both Blue and S, so the cart button has
  // to go until M is pressed.
  await press('Color Blue');
  expect(screen.queryByText('ADD TO CART')).toBeNull();
  await press('Size M');
  await press('ADD TO CART');
  expect(dispatched[0]?.params).toMatchObject({ variant: { node: { id: 'Blue M' } } });
});

// Going below one sends an update to 0 under the same action as other changes, and 10,000 is a
// ceiling: one more leaves it as it is.
test.each([
  [1, 'One less', 0],
  [2, 'One less', 1],
  [2, 'One more', 3],
  [10_000, 'One more', 10_000],
])('with %d in the bag, %s makes %d of it', async (quantity, name, next) => {
  button = 'grocery-mode';
  // The merchandise id 'S' is that of the variant in the default shirt, which is how the card
  // finds its line and shows the stepper.
  const line = { id: 'line', quantity, merchandise: { id: 'S', product: { id: 'shirt' } } };
  storeAnyway({ shopifyCart: { lines: { nodes: [line] } } });
  const { dispatched } = draw();
  await press(name);
  expect(dispatched[0]).toMatchObject({
    action: 'UPDATE_CART_V2',
    params: { quantity: next, lineItemId: 'line' },
  });
});

// The bounds count as part of the better colour: 3.5 is green already, 3.4 amber, and 2.4 falls
// below 2.5 into grey. Zero and negative ratings draw no badge.
test.each([
  ['3.5', '#16A34A'],
  ['3.4', '#F59E0B'],
  ['2.4', '#4B5563'],
  ['0', undefined],
  ['-1', undefined],
])('a rating of %s is %s', (rating, color) => {
  draw(shirt(undefined, { reviews_average_rating: rating }));
  // Climbs from the text to the badge's container and reads the second entry of its style list, so
  // a change to how Badge nests its views breaks this test rather than the card.
  const badge = screen.queryByText(rating)?.parent?.parent?.parent;
  expect(badge?.props.style?.[1]?.backgroundColor).toBe(color);
});
