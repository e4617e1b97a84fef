/*
 * Checks how picture addresses are resized and which pictures a gallery keeps, by calling the
 * plain functions without drawing a component. The resize cases write the shop's setting first,
 * because imageResize reads its method from there and not from an argument. Sizes for a place come
 * from a filter on the shared hook bus. The gallery cases run one list of alt texts through
 * different rules and compare the alt texts that are left.
 */
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { ImageSize } from '@plovista/core/services/images';
import { configureShop } from '../../testing/configureShop';
import { imageResize, imageResizeHelper } from './imageResize';
import { type Choice, getVisibleImages, type ImageFilterOptions, toHandle } from './visibleImages';

const shirt = 'https://shop.example/files/shirt.jpg';

// A row without a method expects the suffix form, which is the fallback. The suffix goes before
// the last dot, so "shirt.jpg?v=12" becomes "shirt_800x.jpg?v=12" and the query stays at the end.
// An empty size or address comes back unchanged.
test.each<[method: string | undefined, url: string, ImageSize | undefined, expected: string]>([
  [undefined, `${shirt}?v=12`, { width: 800 }, 'https://shop.example/files/shirt_800x.jpg?v=12'],
  [undefined, shirt, { height: 600 }, 'https://shop.example/files/shirt_x600.jpg'],
  ['split', shirt, { width: 800, height: 600 }, 'https://shop.example/files/shirt_800x600.jpg'],
  ['query', `${shirt}?v=12`, { width: 800 }, `${shirt}?v=12&width=800`],
  ['query', shirt, { width: 800, height: 600 }, `${shirt}?width=800&height=600`],
  ['query', shirt, { height: 600 }, `${shirt}?height=600`],
  ['query', shirt, {}, shirt],
  [undefined, shirt, undefined, shirt],
  [undefined, '', { width: 800 }, ''],
])('%s: %s in %j', (method, url, size, expected) => {
  configureShop({ image_resize_method: method });
  expect(imageResize(url, size)).toBe(expected);
});

test('a place gives its pictures their size', () => {
  appPluginStoreApi().setState({ plugins: {} });
  const place = { type: 'product-detail-image' };
  // No filter gives this place a size yet, so the address stays as it is.
  expect(imageResizeHelper(shirt, place)).toBe(shirt);
  addFilter('plovista-image-sizes', 'test', (_, { type }) => (type === place.type ? { width: 500 } : null));
  expect(imageResizeHelper(shirt, place)).toContain('shirt_500x.jpg');
  // The caller's own 90 wins over the 500 that the filter still gives.
  expect(imageResizeHelper(shirt, { ...place, customSize: { width: 90 } })).toContain('shirt_90x.jpg');
  defaultHooks.removeFilter('plovista-image-sizes', 'test');
});

// In the third row the runs of other characters turn into "-100-Cotton-Linen_Mix-"; then the outer
// dashes go and the letters become small. The underscore counts as part of a word.
test.each([
  ['Navy Blue', 'navy-blue'],
  ['Crème', 'creme'],
  [' 100% Cotton / Linen_Mix! ', '100-cotton-linen_mix'],
  [undefined, ''],
])('%s as a handle: %s', (text, handle) => expect(toHandle(text)).toBe(handle));

const images = ['Navy', 'navy-blue', 'Color: navy-blue', 'color/Navy Blue', 'SKU-1', 'Size guide', null].map(
  (altText) => ({ altText }),
);
const byColour: ImageFilterOptions = {
  enabled: true,
  optionKey: 'Color',
  optionKeyMatchString: '{{optionValue}}',
};
const navy = { selectedOptions: { Color: 'Navy' } };
const navyBlue = { selectedOptions: { Color: 'Navy Blue' }, selectedVariantSKU: 'SKU-1' };

// With navyBlue, the plain "{{optionValue}}" gives "Navy Blue", which no alt text equals, so the
// row of further texts shows just the SKU, the guide and the neutral picture. In the last row
// "{{sku}}" fills to an empty text, which is dropped.
test.each<[string, ImageFilterOptions, Choice, shown: (string | null)[] | 'all']>([
  ['the colour that was chosen', byColour, navy, ['Navy', null]],
  ['all while no colour is chosen', byColour, { selectedOptions: { Size: 'M' } }, 'all'],
  ['all when the shop has no such rule', { ...byColour, enabled: false }, navy, 'all'],
  [
    'the value as a handle, by the option of the other name',
    { ...byColour, handlizeOptionKey: true, optionKeyMatchString: '{{optionKey}}: {{optionValue}}' },
    navyBlue,
    ['Color: navy-blue', null],
  ],
  [
    'the key as a handle, likewise',
    { ...byColour, handlizeOptionValue: true, optionKeyMatchString: '{{optionKey}}/{{optionValue}}' },
    navyBlue,
    ['color/Navy Blue', null],
  ],
  [
    'further texts, and those that always show',
    { ...byColour, optionKeyMatchStrings: ['{{sku}}'], alwaysShowImageOptions: { guide: 'Size guide' } },
    navyBlue,
    ['SKU-1', 'Size guide', null],
  ],
  ['only neutral ones without a text', { enabled: true, optionKeyMatchString: '{{sku}}' }, {}, [null]],
])('a gallery shows %s', (_, options, choice, shown) => {
  const texts = getVisibleImages(images, options, choice).map(({ altText }) => altText);
  expect(texts).toEqual(shown === 'all' ? images.map(({ altText }) => altText) : shown);
});
