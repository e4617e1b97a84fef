/*
 * Checks how groups come out under each set of rules, and how the answers of plug-ins become those
 * rules.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { readEmptyFilterRules, tidyFilters } from './emptyFilters';
import type { FilterGroup } from './types';

const value = (id: string, count?: number) => ({ id, count });
/**
 * Covers the three cases of a count: none left, some left, and unknown, which is treated as having
 * products.
 */
const size: FilterGroup = { id: 'size', type: 'LIST', values: [value('s', 0), value('m', 2), value('l')] };
const fit: FilterGroup = { id: 'fit', type: 'LIST', values: [value('slim', 0)] };
/**
 * Its count of 0 must have no effect, because only groups of type LIST are changed.
 */
const price: FilterGroup = { id: 'price', type: 'PRICE_RANGE', values: [value('price', 0)] };
const nothing: FilterGroup = { id: 'nothing', type: 'LIST', values: [] };

const marked = { ...value('s', 0), empty: true };
/**
 * The rules as they are when no plug-in answers.
 */
const usual = { hides: false, marks: true, dropsGroups: true };

it.each([
  [
    'are marked',
    usual,
    [
      { ...size, values: [marked, value('m', 2), value('l')] },
      { ...fit, values: [{ ...value('slim', 0), empty: true }], empty: true },
      price,
    ],
  ],
  [
    'are hidden, with groups that hold no other',
    { ...usual, hides: true },
    [{ ...size, values: size.values.slice(1) }, price],
  ],
  ['stay as they are', { hides: false, marks: false, dropsGroups: false }, [size, fit, price, nothing]],
])('filters without products %s', (_name, rules, expected) => {
  // `nothing` has no values from the start, so it goes wherever `dropsGroups` is on.
  expect(tidyFilters([size, fit, price, nothing], rules)).toEqual(expected);
});

it('asks plug-ins for the rules each time', () => {
  expect(readEmptyFilterRules()).toEqual(usual);
  // Any truthy answer turns hiding on, while marking needs exactly `true`, so the text 'true'
  // turns it off.
  addFilter('shopify-hide-empty-filters', 'test', () => '1');
  addFilter('shopify-disable-empty-filters', 'test', () => 'true');
  expect(readEmptyFilterRules()).toEqual({ hides: true, marks: false, dropsGroups: true });
});
