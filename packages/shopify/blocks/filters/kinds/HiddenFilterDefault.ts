import { useEffect } from 'react';
import { useSelectedFilterItem } from '../../../hooks/filters/useFilterOptions';
import type { FilterKindProps } from './filterKind';

/** Chooses a group's default value unseen, whenever it is not chosen. */
export function HiddenFilterDefault({
  item,
  filterKey,
  selectFilter,
}: Pick<FilterKindProps, 'item' | 'filterKey' | 'selectFilter'>) {
  const value = item.values.find(({ id }) => id === item.defaultValue);
  const isSelected = Boolean(useSelectedFilterItem({ filterKey, filterValueId: value?.id ?? '' }));
  useEffect(() => {
    if (value && !isSelected) selectFilter(filterKey, value.id, { ...value, hidden: true });
  }, [value, isSelected, filterKey, selectFilter]);
  return null;
}
