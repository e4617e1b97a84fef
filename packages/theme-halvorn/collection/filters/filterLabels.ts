import type { FilterGroup, FilterValue } from '@plovista/shopify/hooks/filters/types';
import capitalize from 'lodash/capitalize';

/** The name of a group on its tab, in title case. */
export const groupLabel = ({ label = '' }: FilterGroup): string =>
  (label === 'Ready-to-Ship Shirt Size' ? 'Size' : label).replace(/[^\s-]+/g, capitalize);

const hyphenated = ['Country of Origin', 'Mill'];

/** The shop puts what sorts its values before them, as in "01_Navy". */
function withoutPrefix(label: string, group?: string): string {
  const [whole, rest] = label.split(hyphenated.includes(group ?? '') ? '-' : '_');
  return rest || whole || label;
}

/** Prices come as "*-1999", "1000-1999" and "5000-*". */
function priceLabel(prices: string): string {
  const [from = '', to] = prices.split('-');
  if (to === undefined) return prices;
  if (prices.includes('*-')) return `Under ₹${to.trim()}`;
  if (prices.includes('-*')) return `Above ₹${from.trim()}`;
  return `₹${from} - ₹${to}`;
}

/** What a list of values says of one of them. */
export function valueLabel(group: FilterGroup, { label = '' }: Pick<FilterValue, 'label'>): string {
  const shown = withoutPrefix(label, group.label);
  return group.label === 'Price' ? priceLabel(shown) : shown;
}
