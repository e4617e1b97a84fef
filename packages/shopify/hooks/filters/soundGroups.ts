import { isRecord } from '@plovista/platform/isRecord';
import type { FilterGroup } from './types';

const isText = (value: unknown) => value == null || typeof value === 'string';

const isNamed = (entry: unknown): entry is { id: string } & Record<string, unknown> =>
  isRecord(entry) && typeof entry.id === 'string' && isText(entry.label);

/** The groups that can be drawn, with the values that can: shops and search services also answer others. */
export function soundGroups(groups: unknown): FilterGroup[] {
  if (!Array.isArray(groups)) return [];
  return groups
    .filter(isNamed)
    .flatMap((group) =>
      Array.isArray(group.values) ? [{ ...group, values: group.values.filter(isNamed) } as FilterGroup] : [],
    );
}
