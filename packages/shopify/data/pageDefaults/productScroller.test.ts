import { applyFilters } from '@plovista/core/hooks/bus';
import { parse } from '@plovista/core/template/parse';
import type { UnknownRecord } from '@plovista/core/types';
import { registerProductScrollerDefaults } from './productScroller';

beforeAll(registerProductScrollerDefaults);

const range = (amount: string) => {
  const price = { amount, currencyCode: 'INR' };
  return { minVariantPrice: price, maxVariantPrice: price };
};
const currencyHelper = (amount: string, currency: string) => `${currency} ${amount}`;

function attributesOf(price: string, fullPrice: string, given: UnknownRecord = {}) {
  const node = {
    id: '1',
    title: 'Linen shirt',
    images: { edges: [{ node: { url: 'shirt.svg', width: 4, height: 5 } }] },
    variants: { edges: [{}, {}] },
    priceRange: range(price),
    compareAtPriceRange: range(fullPrice),
  };
  const template = applyFilters('shopify-product-scroller-attributes', given);
  return parse({ template, data: { blockItem: { node }, currencyHelper } });
}

it('describes a reduced product, and leaves what the scroller says itself', () => {
  expect(attributesOf('900.0', '2000.0', { surface: 'wishlist' })).toMatchObject({
    surface: 'wishlist',
    uri: 'shirt.svg',
    title: 'Linen shirt',
    thumbnail_meta: { height: 5, width: 4 },
    productType: 'variable',
    regularPrice: ' INR 2000.0',
    salePrice: 'INR 900.0',
    onSale: 'true',
    salePercentage: '55 %',
  });
});

it.each([
  ['55.0', '100.0', '45 %'],
  ['2.0', '3.0', '33 %'],
  // As texts, the smaller amount would come last.
  ['1000.0', '900.0', ''],
  ['900.0', '0.0', ''],
])('a price of %s after %s saves "%s"', (price, fullPrice, salePercentage) => {
  const isReduced = salePercentage !== '';
  const attributes = attributesOf(price, fullPrice);
  expect(attributes).toMatchObject({ salePercentage, onSale: String(isReduced) });
  expect(attributes.regularPrice).toBe(isReduced ? ` INR ${fullPrice}` : ' ');
});
