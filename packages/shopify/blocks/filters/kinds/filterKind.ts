import type { ComponentType } from 'react';
import type { FilterStoreState, PriceBounds } from '../../../hooks/filters/filterStore';
import type { FilterGroup } from '../../../hooks/filters/types';
import type { FilterModalStyles } from '../modal/filterModalStyles';

/** What the view of a group's values gets, also one that a plug-in brings. */
export interface FilterKindProps extends Pick<FilterStoreState, 'selectFilter' | 'removeFilter'> {
  /** The prices of the list as it was at first. */
  priceRange: PriceBounds | null;
  item: FilterGroup;
  /** Under which the chosen values stand. */
  filterKey: string;
  extensionStyles: FilterModalStyles;
}

export type FilterKind = ComponentType<FilterKindProps>;
