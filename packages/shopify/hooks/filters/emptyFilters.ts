/*
 * Decides what happens to filter values that would leave no product. `readEmptyFilterRules` turns
 * the answers of plug-ins into three switches, and `tidyFilters` applies them to the groups,
 * copying what it changes and leaving its input alone.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { FilterGroup } from './types';

/** What becomes of filters that would leave no product. */
export interface EmptyFilterRules {
  /** Values without products go. */
  hides: boolean;
  /** They stay, marked as empty. */
  marks: boolean;
  /** Groups without values go. */
  dropsGroups: boolean;
}

/**
 * Answers are typed as unknown, so they have to be turned into booleans when they are read.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-hide-empty-filters': (isOn: unknown) => unknown;
    'shopify-disable-empty-filters': (isOn: unknown) => unknown;
    'shopify-hide-empty-filter-category': (isOn: unknown) => unknown;
  }
}

export const readEmptyFilterRules = (): EmptyFilterRules => ({
  hides: Boolean(applyFilters('shopify-hide-empty-filters', false)),
  marks: applyFilters('shopify-disable-empty-filters', true) === true,
  dropsGroups: applyFilters('shopify-hide-empty-filter-category', true) === true,
});

/** Only lists count their products per value. */
const changeValues = (
  group: FilterGroup,
  change: (values: FilterGroup['values']) => FilterGroup['values'],
) => (group.type === 'LIST' ? { ...group, values: change(group.values) } : group);

/**
 * A value without a count is taken to have products and stays.
 */
const hideEmpty = (group: FilterGroup) =>
  changeValues(group, (values) => values.filter(({ count }) => (count ?? 1) > 0));

function markEmpty(group: FilterGroup): FilterGroup {
  const marked = changeValues(group, (values) =>
    values.map((value) => (value.count === 0 ? { ...value, empty: true } : value)),
  );
  // `every` is also true for an empty list, so a group without values is marked too, if it is not
  // dropped afterwards.
  return marked.values.every(({ empty }) => empty === true) ? { ...marked, empty: true } : marked;
}

/**
 * Hiding wins over marking when both are on. Groups are dropped last, so that one whose values
 * were all hidden goes as well: `fit` with only `slim` at 0 becomes empty and then disappears.
 */
export function tidyFilters(groups: FilterGroup[], { hides, marks, dropsGroups }: EmptyFilterRules) {
  const tidied = hides ? groups.map(hideEmpty) : marks ? groups.map(markEmpty) : groups;
  return dropsGroups ? tidied.filter(({ values }) => values.length > 0) : tidied;
}
