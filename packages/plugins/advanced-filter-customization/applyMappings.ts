import { entriesOf } from '@plovista/core/template/toList';
import type { FilterGroup, FilterValue } from '@plovista/shopify/hooks/filters/types';

/** How a value of a group shows. */
interface ValueMapping {
  /** The value's id. */
  key?: string;
  type?: 'IMAGE' | 'COLOR_CODE' | 'HIDDEN' | 'TEXT';
  image_url?: string;
  color_code?: string;
  label?: string;
}

/** How a group of filters shows. */
export interface FilterMapping {
  /** The group's id. */
  key?: string;
  /** "HIDDEN" hides the group. */
  type?: string;
  label?: string;
  options?: (ValueMapping | null)[];
  /** Whether a hidden group still narrows the list, to the value with the id beside it. */
  apply_hidden_filter?: unknown;
  hidden_filter_value?: string;
}

function mapValue(value: FilterValue, { type, image_url, color_code, label }: ValueMapping): FilterValue {
  const mapped = { ...value, displayType: type };
  if (type === 'IMAGE') return { ...mapped, image: image_url };
  if (type === 'COLOR_CODE') return { ...mapped, color_code };
  return type === 'TEXT' && label ? { ...mapped, label } : mapped;
}

function mapValues(values: FilterValue[], mappings: ValueMapping[]): FilterValue[] {
  return values.flatMap((value) => {
    const mapping = mappings.find(({ key }) => key === value.id);
    if (!mapping) return [value];
    return mapping.type === 'HIDDEN' ? [] : [mapValue(value, mapping)];
  });
}

function mapGroup(group: FilterGroup, mapping: FilterMapping): FilterGroup {
  const { label, options, apply_hidden_filter, hidden_filter_value } = mapping;
  const type = mapping.type || group.type;
  if (type !== 'HIDDEN') {
    return {
      ...group,
      type,
      label: label || group.label,
      values: mapValues(group.values, entriesOf(options)),
    };
  }
  const isPinned = Boolean(apply_hidden_filter && hidden_filter_value);
  return { ...group, type, ...(isPinned && { defaultValue: hidden_filter_value }) };
}

/** What it gives stays the same when it is mapped again. */
export function applyMappings(
  groups: FilterGroup[],
  mappings: (FilterMapping | null)[] | undefined,
): FilterGroup[] {
  const known = entriesOf(mappings);
  return groups.map((group) => {
    const mapping = known.find(({ key }) => key === group.id);
    return mapping ? mapGroup(group, mapping) : group;
  });
}
