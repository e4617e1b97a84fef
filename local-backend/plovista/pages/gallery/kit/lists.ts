/*
 * Shows one set of filters and orders in three looks of the same bar, then a sample that gets only
 * a picture. Two `FormState` blocks, named 'filter' and 'sort', follow the first bar.
 */
import { screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * Each weave serves as id, label and tag of a filter value, so no two may be alike.
 */
const weaves = ['Linen', 'Twill', 'A weave with a name that is longer than any line of a phone'];

/**
 * Every `input` is JSON in a string, not an object: 'Linen' gives `{"tag":"Linen"}`, and the price
 * range is written out by hand as 990 to 24990. The bars spread this object and add only their
 * looks, so a change here reaches all three.
 */
const lists = {
  show_filter: true,
  show_sort: true,
  filter_data: [
    {
      id: 'weave',
      label: 'Weave',
      type: 'LIST',
      values: weaves.map((label) => ({ id: label, label, input: JSON.stringify({ tag: label }) })),
    },
    {
      id: 'price',
      label: 'Price',
      type: 'PRICE_RANGE',
      values: [{ id: 'price', input: '{"price":{"min":990,"max":24990}}' }],
    },
  ],
  sort_data: [
    { label: 'Newest first', value: 'CREATED' },
    { label: 'Cheapest first', value: 'PRICE' },
  ],
  ___excludeParsing: ['filter_data', 'sort_data'],
};

/** How the older kit sorts and filters lists of products. */
export const kitLists: Page = ({ picture }) => ({
  title: 'Sorting and filtering',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    example(
      'A bar for a list',
      kitBlock('SortFilterBlock', lists),
      kitBlock('FormState', { name: 'filter', label: 'The filters' }),
      kitBlock('FormState', { name: 'sort', label: 'The order' }),
    ),
    example(
      'Other looks',
      kitBlock('SortFilterBlock', { ...lists, largeType: true }),
      space(12),
      kitBlock('SortFilterBlock', { ...lists, largeType: true, noIcon: true, bottomPlacement: true }),
    ),
    example('For an owner', kitBlock('Scrollers', { picture: picture('shirt').url })),
    space(24),
  ],
});
