import type { FilterKindProps as CommonProps } from '@plovista/shopify/blocks/filters/kinds/filterKind';

/** What the view of a group's values gets. */
export type FilterKindProps = Pick<CommonProps, 'item' | 'filterKey' | 'selectFilter' | 'removeFilter'>;
