import { applyFilters } from '@plovista/core/hooks/bus';
import { registerResponseTransforms } from './responseTransforms';

beforeAll(registerResponseTransforms);

const transform = (key: string, data: unknown) => applyFilters(`response-tranform-${key}`, data);

const chooser = (name: string, values: string[], defaultValue?: string) => ({
  name,
  key: name,
  options: values.map((value) => ({ id: value, variationName: value })),
  defaultValue,
});

const sizes = [{ name: 'Size', values: ['S', 'M'] }];
const single = [{ name: 'Title', values: ['Default Title'] }];
const product = (options: object[], ...available: string[]) => ({
  node: {
    id: 'shirt',
    options,
    variants: {
      edges: ['S', 'M'].map((value) => ({
        node: {
          id: value,
          availableForSale: available.includes(value),
          selectedOptions: [{ name: 'Size', value }],
        },
      })),
    },
  },
});

test.each([
  ['the options of a product', 'shopify-detail-variations', sizes, [chooser('Size', ['S', 'M'], 'S')]],
  ['a single value', 'shopify-detail-variations', single, []],
  ['no options', 'shopify-detail-variations', undefined, []],
  ['a product', 'shopify-detail-variations-v2', product(sizes, 'M'), [chooser('Size', ['S', 'M'], 'M')]],
  ['a sold-out product', 'shopify-detail-variations-v2', product(sizes), [chooser('Size', ['S', 'M'])]],
  ['a product of one kind', 'shopify-detail-variations-v2', product(single), []],
  ['no product', 'shopify-detail-variations-v2', {}, []],
  ['saved products', 'product-list-save-items', [product(sizes)], { shirt: true }],
  ['nothing saved', 'product-list-save-items', [], {}],
])('%s through "%s"', (_, key, data, expected) => expect(transform(key, data)).toEqual(expected));
