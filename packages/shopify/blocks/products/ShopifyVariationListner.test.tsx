import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { act } from '@testing-library/react-native';
import { ShopifyVariationListner } from './ShopifyVariationListner';

beforeAll(() => registerViews({ listener: ShopifyVariationListner }));

const variant = (size: string, availableForSale: boolean) => ({
  node: { id: size, availableForSale, selectedOptions: [{ name: 'Size', value: size }] },
});
const edges = [variant('S', false), variant('M', true), variant('L', true)];
const product = (more = {}, variants = edges) => ({
  node: { id: '1', variants: { edges: variants }, ...more },
});
const size = (value: string) => ({ selectedOptions: [{ name: 'Size', value }] }).selectedOptions;

function open(blockData: unknown, params?: UnknownRecord) {
  const { page: state, unmount } = renderPage([{ name: 'listener' }], {
    blockData,
    currentAction: { params },
  });
  const variantId = () => (state().variant as { node: { id: string } } | undefined)?.node.id;
  return { state, variantId, unmount };
}

it.each([
  ['nothing', product(), undefined, undefined, 'M'],
  [
    'the opening action',
    product({ defaultSelectedOptions: size('M') }),
    { selectedOptions: { Size: 'L' } },
    { Size: 'L' },
    'L',
  ],
  ['a variant that was asked for', product(), { variantId: 'S' }, { Size: 'S' }, 'S'],
  ['a variant that is not there', product(), { variantId: 'XL' }, {}, 'M'],
  ['the product', product({ defaultSelectedOptions: size('L') }), {}, { Size: 'L' }, 'L'],
  ['nothing, and is sold out', product({}, [variant('S', false)]), undefined, undefined, 'S'],
])('begins with what is named by %s', (_name, blockData, params, filter, id) => {
  const { state, variantId } = open(blockData, params);
  expect(state().filter).toEqual(filter);
  expect(variantId()).toBe(id);
});

it('follows the choice, and keeps one that no variant has', () => {
  const { state, variantId } = open(product(), { variantId: 'L' });
  expect(state()).toMatchObject({
    availableOptions: { Size: ['M', 'L'] },
    variant: { variationSelected: { Size: 'L' } },
  });
  act(() => state().setPageState({ filter: { Size: 'S' } }));
  expect(variantId()).toBe('S');
  act(() => state().setPageState({ filter: { Size: 'XL' } }));
  expect(variantId()).toBe('M');
  expect(state().filter).toEqual({ Size: 'XL' });
});

it.each([
  [{}, 'Blue S'],
  [{ Size: 'M' }, 'Blue M'],
  [{ Colour: 'Red' }, 'Red S'],
  [{ Colour: 'Red', Size: 'XL' }, 'Red S'],
  [{ Colour: 'Red', Size: 'M' }, ''],
])('with the choice %j, buying gets "%s"', (filter, id) => {
  const colours = ['Blue S', 'Blue M', 'Red S'].map((text) => {
    const [Colour = '', Size = ''] = text.split(' ');
    const selectedOptions = Object.entries({ Colour, Size }).map(([name, value]) => ({ name, value }));
    return { node: { id: text, availableForSale: true, selectedOptions } };
  });
  const { state, variantId } = open(product({}, colours));
  act(() => state().setPageState({ filter }));
  expect(variantId()).toBe(id);
  expect(state().variant?.node.availableForSale).toBe(id !== '');
});

it('waits for the product', () => {
  const { state } = open({});
  expect(state()).not.toHaveProperty('variant');
  act(() => state().setBlockData(product()));
  expect(state()).toMatchObject({ variant: { node: { id: 'M' } } });
});

it('keeps the choice when the page gets its product once more, with other prices', () => {
  const { state, variantId } = open(product(), { variantId: 'M' });
  act(() => state().setPageState({ filter: { Size: 'L' } }));
  const price = { amount: '1290.0' };
  const dearer = edges.map(({ node }) => ({ node: { ...node, price } }));
  act(() => state().setBlockData(product({}, dearer)));
  expect(variantId()).toBe('L');
  expect(state().variant).toMatchObject({ node: { price } });
});
