import { currencyHelper } from '@plovista/shopify/data/format/money';
import { priceSpan } from '@plovista/shopify/hooks/filters/priceSpan';
import type { FilterGroup, FilterValue } from '@plovista/shopify/hooks/filters/types';
import capitalize from 'lodash/capitalize';
import { rewritePrice } from '../../ui/rupees';

/** The name of a group on its tab, in title case. */
export const groupLabel = ({ label = '' }: FilterGroup): string =>
  (label === 'Ready-to-Ship Shirt Size' ? 'Size' : label).replace(/[^\s-]+/g, capitalize);

const hyphenated = ['Country of Origin', 'Mill'];

/** The shop puts what sorts its values before them, as in "01_Navy". */
function withoutPrefix(label: string, group?: string): string {
  const [whole, rest] = label.split(hyphenated.includes(group ?? '') ? '-' : '_');
  return rest || whole || label;
}

/** In the currency in which the products' prices stand. */
const writePrice = (price: string): string => rewritePrice(currencyHelper(price, 'INR'));

/** What a list of values says of one of them. */
export function valueLabel(group: FilterGroup, { label = '' }: Pick<FilterValue, 'label'>): string {
  const shown = withoutPrefix(label, group.label);
  return group.label === 'Price' ? priceSpan(shown, writePrice) : shown;
}
