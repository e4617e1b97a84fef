import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { filterCustomization } from './filterCustomization';

function activate(settings: UnknownRecord) {
  defaultHooks.filters.delete('plovista-available-filters');
  defaultHooks.filters.delete('shopify-custom-sort-options');
  filterCustomization.activate({ id: filterCustomization.id, settings });
}

const groups = (): FilterGroup[] => [
  {
    id: 'colour',
    label: 'Color',
    type: 'LIST',
    values: ['ecru', 'black', 'wine', 'sky', 'plaid', 'sand'].map((id) => ({ id, label: id, count: 2 })),
  },
  { id: 'stock', label: 'Stock', type: 'LIST', values: [{ id: 'in', label: 'In stock' }] },
  { id: 'size', label: 'Size', type: 'LIST', values: [{ id: 'm', label: 'M' }] },
];

test('groups and their values show as the settings say, however often they pass', () => {
  activate({
    filter_mappings: [
      null,
      {
        key: 'colour',
        type: 'COLOR_SWATCH',
        label: '',
        options: [
          { key: 'black', type: 'HIDDEN' },
          { key: 'wine', type: 'HIDDEN' },
          { key: 'sky', type: 'COLOR_CODE', color_code: '#B8C7D6' },
          { key: 'plaid', type: 'IMAGE', image_url: 'plaid.png' },
          { key: 'sand', type: 'TEXT', label: 'Dune' },
        ],
      },
      { key: 'stock', type: 'HIDDEN', apply_hidden_filter: true, hidden_filter_value: 'in' },
      { key: 'size', label: 'Your size' },
    ],
  });
  const shown = applyFilters('plovista-available-filters', groups());
  expect(shown).toEqual([
    {
      id: 'colour',
      label: 'Color',
      type: 'COLOR_SWATCH',
      values: [
        { id: 'ecru', label: 'ecru', count: 2 },
        { id: 'sky', label: 'sky', count: 2, displayType: 'COLOR_CODE', color_code: '#B8C7D6' },
        { id: 'plaid', label: 'plaid', count: 2, displayType: 'IMAGE', image: 'plaid.png' },
        { id: 'sand', label: 'Dune', count: 2, displayType: 'TEXT' },
      ],
    },
    { ...groups()[1], type: 'HIDDEN', defaultValue: 'in' },
    { ...groups()[2], label: 'Your size' },
  ]);
  expect(applyFilters('plovista-available-filters', shown ?? [])).toEqual(shown);
});

test('flags count only where they are set', () => {
  const flags = () => [
    applyFilters('shopify-hide-empty-filters', false),
    applyFilters('shopify-disable-empty-filters', true),
    applyFilters('shopify-disable-live-filters', false),
  ];
  activate({});
  expect(flags()).toEqual([false, true, false]);
  activate({ hide_empty_filters: '1', enable_empty_filters: true, disable_live_filter: '1' });
  expect(flags()).toEqual(['1', false, '1']);
});

const [own, shop, search] = ['own', 'shop', 'search'].map((label) => [{ label, value: label }]);

test.each([
  [{ sort_mappings: shop }, 'collection', shop],
  [{ sort_mappings: shop }, 'search', own],
  [{ sort_mappings: shop, search_sort_mappings: search }, 'search', search],
  [{ sort_mappings: shop, search_sort_mappings: search, show_sort_in_search: true }, 'search', shop],
  [{ sort_mappings: [], search_sort_mappings: search, show_sort_in_search: true }, 'search', search],
  [{ search_sort_mappings: search }, 'collection', own],
])('with %j, a %s is sorted by %j', (settings, type, expected) => {
  activate(settings);
  expect(applyFilters('shopify-custom-sort-options', own ?? [], { type })).toEqual(expected);
});
