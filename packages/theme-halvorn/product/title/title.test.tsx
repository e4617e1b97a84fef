/*
 * Draws the product description with one variant and checks which price texts appear for a full
 * price, a reduced one, a membership and different money formats. Settings and shop config are set
 * before each drawing, since the texts depend on both.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { screen } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { ProductDescription } from './ProductDescription';

const rupees = (amount: string) => ({ amount, currencyCode: 'INR' });
const full = { price: rupees('899.0') };
const reduced = { price: rupees('799.0'), compareAtPrice: rupees('999.0') };

/**
 * The space at the end belongs to the pattern: the head writes one after the sale price.
 */
const inRupees = /₹899 /;
const inDollars = /\$ 899 /;
const reduction = [/^999$/, /₹799 /, /20 % Off/, /^Sale$/];
/**
 * 899 less a tenth is 809.1, and this line keeps the fraction.
 */
const forMembers = /^Member Price ₹809\.1$/;

test.each<[string, price: object, productType: string, moneyFormat: string | undefined, texts: RegExp[]]>([
  ['a shirt', full, 'Shirt', '₹ {{amount}}', [inRupees, forMembers]],
  ['a reduced shirt', reduced, 'Shirt', '₹ {{amount}}', reduction],
  ['a membership', full, 'membership', '₹ {{amount}}', [inRupees]],
  ['a shirt of a shop that has not told its currency', full, 'Shirt', undefined, [inRupees, forMembers]],
  ['a shirt in another currency', full, 'Shirt', '$ {{amount}}', [inDollars]],
])('the head of %s tells what it costs', (_, price, productType, moneyFormat, texts) => {
  setSettings({ membership_discount_percentage: '10' });
  shopConfig.set(moneyFormat ? { shop: { moneyFormat } } : {});
  const variants = { edges: [{ node: { id: '40', availableForSale: true, ...price } }] };
  renderBlock(ProductDescription, { blockData: { node: { id: 'product', productType, variants } } });
  // The filter keeps this order, so each row has to list its texts in the same one. /NaN/ is in no
  // row, which makes the test fail if an unreadable price is ever drawn.
  const all = [inRupees, inDollars, ...reduction, forMembers, /NaN/];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(texts);
});
