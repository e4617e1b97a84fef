import type { FilterGroup } from '../../../hooks/filters/types';

/** What a shop has chosen unseen has no tab. */
export const isHidden = ({ type }: FilterGroup): boolean => type === 'HIDDEN';

/** The group that the modal opens at. */
export const firstGroup = (groups: FilterGroup[], label?: unknown): FilterGroup | undefined =>
  groups.find((group) => label && group.label === label) ??
  groups.find((group) => !isHidden(group)) ??
  groups[0];

/** The test ids of the tabs, which are numbered by the type of their group. */
export function tabIds(groups: FilterGroup[]): string[] {
  const counts = new Map<string, number>();
  return groups.map(({ type = '' }) => {
    const count = counts.get(type) ?? 0;
    counts.set(type, count + 1);
    return `filter-item-${type.toLowerCase()}-${count}`;
  });
}
