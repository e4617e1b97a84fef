/*
 * Checks the rules of choosing filters on one shared selection, which none of them may change, and
 * the form that a selection takes in reports.
 */
import type { FilterSelection } from '../../data/fields/filters';
import {
  converToShopifyParams,
  hiddenValues,
  withoutEmptyGroups,
  withoutValue,
  withValue,
} from './selection';

const price = (min: number, max: number) => ({ type: 'PRICE_RANGE', min, max });
const linen = { id: 'linen', input: '{"tag":"Linen"}' };
const navy = { id: 'navy', input: '{"tag":"Navy"}', hidden: true };

/**
 * The price range stands under the same key as its group, which is where the replacement of an old
 * range looks for it.
 */
const chosen: FilterSelection = {
  tag: { linen, navy },
  'filter.v.price': { 'filter.v.price': price(10, 50) },
};

// The results are worked out while this table is built, before any of its tests runs.
it.each<[string, FilterSelection, FilterSelection]>([
  [
    'a new price range takes the place of the old one, also under another key',
    withValue(chosen, 'other.price', 'other.price', price(1, 2)),
    { tag: chosen.tag ?? {}, 'other.price': { 'other.price': price(1, 2) } },
  ],
  [
    'a list value leaves all others',
    withValue(chosen, 'size', 'm', { id: 'm' }),
    { ...chosen, size: { m: { id: 'm' } } },
  ],
  [
    'an emptied group stays while the shopper is choosing',
    withoutValue({ tag: { linen } }, 'tag', 'linen'),
    { tag: {} },
  ],
  [
    'an emptied group goes from what is applied',
    withoutEmptyGroups({ tag: { linen }, size: {} }),
    { tag: { linen } },
  ],
  ['a value of no group changes nothing', withoutValue(chosen, 'size', 'm'), chosen],
  ['clearing keeps what was chosen unseen', hiddenValues(chosen), { tag: { navy } }],
])('%s', (_name, result, expected) => {
  expect(result).toEqual(expected);
  // Fails if a rule has written to the selection that it was given instead of to a copy.
  expect(chosen.tag).toEqual({ linen, navy });
});

// Both tags come out as their parsed `input`, while the price range keeps the key 'filter.v.price'
// and loses its type.
it('reports a price range under its own id', () => {
  expect(converToShopifyParams(chosen)).toEqual([
    { tag: 'Linen' },
    { tag: 'Navy' },
    { 'filter.v.price': { min: 10, max: 50 } },
  ]);
});
