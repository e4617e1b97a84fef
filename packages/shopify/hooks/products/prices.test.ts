import type { ProductRecord, VariantEdge } from '../../data/catalogue/productRecord';
import { shopConfig } from '../../data/shop/shopConfig';
import { getCardPrices } from './cardPrices';
import { comparePrices } from './prices';
import { findCardVariant, findFirstVariant } from './variants';

const money = (amount: string) => ({ amount, currencyCode: 'INR' });

beforeAll(() => shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } }));

test.each<[price: string | null, before: string | null, onSale: boolean, text: string | null]>([
  ['750.00', '1000.00', true, '25 %'],
  ['875.00', '1000.00', true, '13 %'],
  // Half a percent too, but a little less in binary fractions.
  ['1.87', '2.00', true, '7 %'],
  ['999.00', '1299.00', true, '23 %'],
  ['1299.00', '999.00', false, null],
  ['750.00', '750.00', false, null],
  ['750.00', null, false, null],
  [null, null, false, null],
  [null, '1299.00', false, null],
  ['2,490', '3490.00', false, null],
  ['0.0', '3490.00', true, '100 %'],
])('%s, before %s: on sale %s, %s', (price, before, onSale, salePercentage) => {
  expect(comparePrices(price ? money(price) : null, before ? money(before) : null)).toMatchObject({
    onSale,
    salePercentage,
  });
});

const variant = (id: string, availableForSale: boolean, price = '1299.00', before?: string): VariantEdge => ({
  node: { id, availableForSale, price: money(price), compareAtPrice: before ? money(before) : null },
});

const product = (variants: VariantEdge[], more: Partial<ProductRecord> = {}): ProductRecord => ({
  id: 'p',
  variants: { edges: variants },
  priceRange: { minVariantPrice: money('750.00'), maxVariantPrice: money('1299.00') },
  compareAtPriceRange: { minVariantPrice: money('1000.00') },
  ...more,
});

const soldOut = [variant('s', false), variant('m', false)];
const lastInStock = [variant('s', false), variant('m', true)];

test.each<[string, ProductRecord | undefined, card: string | undefined, page: string | undefined]>([
  ['one size left', product(lastInStock), 'm', 'm'],
  ['all sold out', product(soldOut), undefined, 's'],
  ['a picked one, though sold out', product(lastInStock, { selectedVariantId: 's' }), 's', 'm'],
  ['a picked one that is no longer there', product(lastInStock, { selectedVariantId: 'xl' }), 'm', 'm'],
  ['no variants', { id: 'p' }, undefined, undefined],
  ['no product yet', undefined, undefined, undefined],
])('variants that stand for a product: %s', (_, source, card, page) => {
  expect([findCardVariant(source)?.node.id, findFirstVariant(source)?.node.id]).toEqual([card, page]);
});

const byVariant = 'first_available_product_price';
const reduced = { salePrice: '₹ 750', regularPrice: '₹ 1000', onSale: true, salePercentage: '25 %' };

test.each<[string, ProductRecord, unknown, ReturnType<typeof getCardPrices>]>([
  ['the lowest', product(lastInStock), undefined, reduced],
  [
    'the lowest, without a reduction',
    product(lastInStock, { compareAtPriceRange: { minVariantPrice: money('0.0') } }),
    undefined,
    { salePrice: '₹ 750', regularPrice: undefined, onSale: false, salePercentage: null },
  ],
  [
    "the variant's, compared as numbers",
    product([variant('m', true, '1299.00', '999.00')]),
    byVariant,
    { salePrice: '₹ 1299', regularPrice: '₹ 999', onSale: false, salePercentage: '' },
  ],
  [
    "the variant's, twice the same",
    product([variant('m', true, '999.00', '999.0')]),
    byVariant,
    { salePrice: '₹ 999', regularPrice: '', onSale: false, salePercentage: '' },
  ],
  ['the lowest when all is sold out', product(soldOut), byVariant, reduced],
  [
    'none that are not known',
    { id: 'p' },
    undefined,
    { salePrice: '', regularPrice: undefined, onSale: false, salePercentage: null },
  ],
])('the prices of a card: %s', (_, source, strategy, prices) => {
  expect(getCardPrices(source, findCardVariant(source), strategy)).toEqual(prices);
});
