/*
 * Draws ProductGridItem with the second and the third card and checks what a shopper can see and
 * press on them. The module variable design decides which card comes up, since the filter reads it
 * at the time of drawing; a test must therefore set it before it calls draw. Presses are judged by
 * the actions that renderBlock collects in dispatched.
 */
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord } from '@plovista/core/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ProductGridItem } from './ProductGridItem';

let design = 'type-2';
addFilter('product-list-type', 'test', () => design);
addFilter('product-grid-cta-button', 'test', () => 'add-cart-button');

const price = { amount: '900.00', currencyCode: 'INR' };

interface Shirt {
  totalInventory?: number;
  tags?: string[];
  availableForSale?: boolean;
}

/**
 * Availability belongs to the single variant, while other fields such as tags land on the product
 * itself and, being spread last, would replace a default of the same name.
 */
const shirt = ({ availableForSale = true, ...more }: Shirt = {}) => ({
  node: {
    id: 'shirt',
    title: 'Linen Shirt',
    variants: { edges: [{ node: { id: 'S', availableForSale, price } }] },
    priceRange: { minVariantPrice: price },
    ...more,
  },
});

const draw = (product: object, attributes: object = {}, innerBlocks?: BlockRecord[]) =>
  renderBlock(ProductGridItem, {
    attributes: { gridViewListing: true, numColumns: 2, wishList: '1', ...attributes },
    innerBlocks,
    blockData: product,
  });
/**
 * The async act lets promises started by the press settle before the test goes on.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

beforeEach(() => configureShop());

test('the second card saves a product and puts it into the bag from the edge of its picture', async () => {
  design = 'type-2';
  const { dispatched } = draw(shirt());
  await press('Save Linen Shirt');
  await press('Add to Cart, Linen Shirt');
  expect(dispatched.slice(0, 2).map(({ action }) => action)).toEqual(['ADD_WISHLIST', 'ADD_TO_CART_V2']);
});

// Three left brings the scarcity note and five does not, so the limit lies somewhere between them.
test.each<[string, Shirt, string | undefined]>([
  ['sold out', { availableForSale: false }, 'Out of Stock'],
  ['3 left', { totalInventory: 3 }, 'Last Few Remaining'],
  ['5 left', { totalInventory: 5 }, undefined],
  ['off sale', { tags: ['_plovista_disable_purchase'] }, undefined],
])('both other cards say what there is of a product: %s', (_, product, note) => {
  // The loop assigns the module's own design, so the filter answers with the next card on each
  // round.
  for (design of ['type-2', 'type-3']) {
    draw(shirt(product));
    expect(screen.queryByText(/Stock|Remaining/)?.props.children).toBe(note);
    // In this table tags occur only with the one that stops purchase, so having tags at all means
    // that there is no button.
    const canBuy = product.availableForSale !== false && !product.tags;
    expect(screen.queryAllByRole('button', { name: /^add to cart/i })).toHaveLength(canBuy ? 1 : 0);
    // Without this the next round could still find the texts and buttons of the card before.
    screen.unmount();
  }
});

test('the third card has places for blocks, which get its product', () => {
  design = 'type-3';
  registerViews({
    'test/label': ({ attributes, blockData }: BlockViewProps<{ text?: string }>) => (
      <Text>{`${attributes.text} ${readProduct(blockData)?.node.title}`}</Text>
    ),
  });
  const label = (text: string) => ({ name: 'test/label', clientId: text, attributes: { text } });
  const slot = (slotId: string, ...innerBlocks: BlockRecord[]) => ({
    name: 'test/slot',
    attributes: { slotId },
    innerBlocks,
  });
  // The tag takes the cart button away, which the last line checks. Of the two slots, 'elsewhere'
  // matches neither corner, so its label must not appear.
  draw(shirt({ tags: ['_plovista_disable_purchase'] }), {}, [
    slot('top-right', label('New'), label('Warm')),
    slot('elsewhere', label('Never')),
  ]);
  // The card's own title matches the pattern too and comes first; the two labels then keep the
  // order they have in their slot.
  expect(screen.getAllByText(/Linen Shirt$/).map(({ props }) => props.children)).toEqual([
    'Linen Shirt',
    'New Linen Shirt',
    'Warm Linen Shirt',
  ]);
  expect(screen.queryByText('ADD TO CART')).toBeNull();
});
