/*
 * Holds the settings of the plug-in "advanced-filter-customization", which the table of further
 * plug-ins hands out as they are. Filters and their options are matched by key, so a key here has
 * to be spelt as the shop's API spells it.
 */
import { type DyeName, dyes } from '../pictures/dyes';

/**
 * The shop's value and the dye may differ: "sky-blue" makes the key
 * "filter.v.option.color.sky-blue" with the colour of the dye "sky".
 */
const swatch = (value: string, dye: DyeName) => ({
  key: `filter.v.option.color.${value}`,
  type: 'COLOR_CODE',
  color_code: dyes[dye],
});

/** Other looks for the filters that the demo shop's own API brings. */
export const filterMappings = {
  filter_mappings: [
    {
      key: 'filter.v.option.color',
      type: 'COLOR_SWATCH',
      label: 'Colour',
      options: [
        swatch('white', 'white'),
        swatch('sky-blue', 'sky'),
        swatch('navy', 'navy'),
        swatch('sage', 'sage'),
        swatch('terracotta', 'terracotta'),
        { key: 'filter.v.option.color.ecru', type: 'TEXT', label: 'Ecru, undyed' },
        { key: 'filter.v.option.color.black', type: 'HIDDEN' },
      ],
    },
    // Only what is in stock is listed, and nobody is asked.
    {
      key: 'filter.v.availability',
      type: 'HIDDEN',
      apply_hidden_filter: true,
      hidden_filter_value: 'filter.v.availability.1',
    },
  ],
  enable_empty_filters: true,
  sort_mappings: [
    { label: 'As we would show them', value: ' ' },
    { label: 'New first', value: 'reverse: true, sortKey: CREATED' },
    { label: 'Cheap first', value: 'reverse: false, sortKey: PRICE' },
  ],
  search_sort_mappings: [{ label: 'Best matches', value: 'reverse: false, sortKey: RELEVANCE' }],
};
