/*
 * Checks that the template "sale" brings the band, while another template or none at all leaves it
 * out.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { screen } from '@testing-library/react-native';
import { SaleBand } from './SaleBand';

test.each([
  [{ value: 'sale' }, true],
  [{ value: 'promo-banner' }, false],
  [undefined, false],
])('a collection with the template %j has the band of a sale: %s', (plovista_collection_template, isSale) => {
  // `queryByText` gives null for a missing text instead of throwing, so absence can be compared
  // too.
  renderBlock(SaleBand, { blockData: { collection: { plovista_collection_template } } });
  expect(screen.queryByText('OVER 200 STYLES') !== null).toBe(isSale);
});
