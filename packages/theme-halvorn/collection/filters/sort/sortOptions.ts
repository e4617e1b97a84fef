import { useTranslate } from '@plovista/app/theme/translations';
import { isEmpty } from '@plovista/core/dataSources/values';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { SortOption } from '@plovista/shopify/blocks/filters/sort/SortOptionList';

const featured = 'Featured';

/** The newest first, as in another choice. The blank at the end makes it one of its own. */
const unsorted = 'reverse: true, sortKey: CREATED ';

/** Whether a list has another order than the one it comes in, which the filter service calls by a name of its own. */
export const isSorted = (sort: unknown): boolean =>
  !isEmpty(typeof sort === 'string' ? sort.trim() : sort) && sort !== unsorted && sort !== 'relevance';

/** What the shop's API takes for a collection, and what the search service takes. */
const orders = [
  { label: 'Default', collection: unsorted, search: '' },
  {
    label: featured,
    collection: 'reverse: false, sortKey: RELEVANCE',
    search: 'reverse: false, sortKey: RELEVANCE',
  },
  { label: 'Price low to high', collection: 'reverse: false, sortKey: PRICE', search: 'discounted_price' },
  { label: 'Price high to low', collection: 'reverse: true, sortKey: PRICE', search: '-discounted_price' },
  {
    label: 'Best Selling',
    collection: 'reverse: false, sortKey: BEST_SELLING',
    search: 'hvn_all_our_products_position',
  },
  { label: 'Date, Old To New', collection: 'reverse: false, sortKey: CREATED', search: 'created_at' },
  { label: 'Date, New To Old', collection: 'reverse: true, sortKey: CREATED', search: '-created_at' },
];

/** The orders on offer: those that the shop has set, else what plug-ins make of the theme's own. */
export function useSortOptions(isSearch: boolean, context: unknown): SortOption[] {
  const translate = useTranslate();
  const own = orders.map(({ label, collection, search }) => ({
    label: translate(label),
    value: isSearch ? search : collection,
  }));
  const answer = useFilter('shopify-custom-sort-options', own, context);
  const configured = useExtensionConfig('advanced-filter-customization', 'sort_mappings', []);
  const options = configured.length > 0 ? configured : (answer ?? own);
  return isSearch ? options.filter(({ label }) => label !== translate(featured)) : options;
}
