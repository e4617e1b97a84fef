import { registerViews, renderPage } from '@plovista/app/testing/page';
import { ShopifyVariationListner } from '@plovista/shopify/blocks/products/ShopifyVariationListner';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { ProductVariationBlock } from './ProductVariationBlock';

beforeAll(() => registerViews({ option: ProductVariationBlock, listener: ShopifyVariationListner }));

const variant = (size: string) => ({
  node: { id: size, availableForSale: true, selectedOptions: [{ name: 'Size', value: size }] },
});
const shirt = { node: { id: 'shirt', variants: { edges: ['S', 'M', 'L'].map(variant) } } };

function open(attributes: object, selectedOptions?: object) {
  const variations = ['S', 'M', 'L'].map((id) => ({ id, variationName: `Size ${id}` }));
  const option = {
    name: 'option',
    clientId: 'size',
    attributes: { variationKey: 'Size', variations, ...attributes },
  };
  const { page } = renderPage([{ name: 'listener' }, option], {
    wrapper: KitTheme,
    blockData: shirt,
    currentAction: { params: { selectedOptions } },
  });
  return () => ({ chosen: page().filter, bought: page().variant?.node.id });
}

test.each([
  ['nothing', {}, undefined, { chosen: { Size: '' }, bought: 'S' }],
  ['the block’s own value', { defaultOptionValue: 'M' }, undefined, { chosen: { Size: 'M' }, bought: 'M' }],
  [
    'what the page was opened for',
    { defaultOptionValue: 'M' },
    { Size: 'L' },
    { chosen: { Size: 'L' }, bought: 'L' },
  ],
])('a page begins with %s, and follows the choice', (_, attributes, asked, first) => {
  const state = open(attributes, asked);
  expect(state()).toEqual(first);
  // What is crossed out can be looked at all the same.
  fireEvent.press(screen.getByTestId('size-value-0'));
  expect(state()).toEqual({ chosen: { Size: 'S' }, bought: 'S' });
});

test('long names are chosen in a sheet', () => {
  const state = open({ variationType: 'largeText' });
  fireEvent.press(screen.getByText('Select a varient'));
  fireEvent.press(screen.getByText('Size L'));
  expect(screen.queryByText('Size M')).toBeNull();
  expect(screen.getByText('Size L')).toBeOnTheScreen();
  expect(state()).toEqual({ chosen: { Size: 'L' }, bought: 'L' });
});
