import { freeProductNudge, isMembershipExcluded, isOfferEligibleLine } from './offers';

test.each([
  [0, undefined],
  [3, undefined],
  [4, ' Add 2 more products to get 1 product for free'],
  [5, ' Add 1 more product to get 1 product for free'],
  [6, undefined],
  [11, ' Add 1 more product to get 2 products for free'],
  [12, undefined],
])('with %i garments the hint is %p', (count, nudge) => {
  expect(freeProductNudge(count)).toBe(nudge);
});

test.each([
  ['a garment', { sku: 'A', product: { productType: 'Shirt' } }, true],
  ['a reduced one', { sku: 'A', compareAtPrice: { amount: '9' }, product: { productType: 'Shirt' } }, false],
  ['a gift card', { sku: 'G', product: { productType: 'Gift Card' } }, false],
  ['a home visit', { sku: 'ZELMO', product: { productType: '' } }, false],
])('%s: offers count it, %p', (_, variant, counts) => {
  expect(isOfferEligibleLine(variant)).toBe(counts);
});

test.each([
  ['membership, FNF', true],
  ['DUNV-EMP', true],
  ['fnf,DUNV-EMPLOYEE', false],
])('who has the tags %p is kept from the membership: %p', (value, isExcluded) => {
  expect(isMembershipExcluded([null, { key: 'tags', value }])).toBe(isExcluded);
  expect(isMembershipExcluded(undefined)).toBe(false);
});
