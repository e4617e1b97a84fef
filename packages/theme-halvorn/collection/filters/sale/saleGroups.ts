import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';

/** The shop's groups are known by their labels. */
const groupIn = (label: string) => (groups: FilterGroup[]) => groups.find((group) => group.label === label);

export const categoryIn = groupIn('Category');
export const sizeIn = groupIn('Size');
export const productTypeIn = groupIn('Product Type');
