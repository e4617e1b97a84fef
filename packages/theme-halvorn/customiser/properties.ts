import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

/** One field of the customiser page's form: `name` is "properties[…]" around the field's own name. */
interface PropertyEntry {
  name: string;
  value: unknown;
}

export const ownName = (name: string): string => name.replace('properties[', '').replace(']', '');

/** Numbers and flags count as empty too: the page sends texts. */
const isFilled = (value: unknown): boolean => {
  if (typeof value === 'string' || Array.isArray(value)) return value.length > 0;
  return isRecord(value) && Object.keys(value).length > 0;
};

export const isEntry = (entry: unknown): entry is PropertyEntry =>
  isRecord(entry) && typeof entry.name === 'string';

/** What the customiser page says of a garment, by the fields' own names. Empty fields are left out. */
export function getProductProperties(entries: unknown): UnknownRecord {
  const list = Array.isArray(entries) ? entries.filter(isEntry) : [];
  const filled = list.filter(({ name, value }) => name.startsWith('properties[') && isFilled(value));
  return Object.fromEntries(filled.map(({ name, value }) => [ownName(name), value]));
}

/** The fields that the page has sent empty, by their own names. What the garment had there is gone. */
export const findEmptyFields = (entries: unknown): string[] =>
  Array.isArray(entries)
    ? entries
        .filter(isEntry)
        .flatMap(({ name, value }) =>
          name.startsWith('properties[') && !isFilled(value) ? ownName(name) : [],
        )
    : [];

/** The same for a record that already goes by field names. */
export function formatDataForProduct(data: UnknownRecord): UnknownRecord {
  const fields = Object.entries(data).filter(([name, value]) => name.includes('properties') && value !== '');
  return Object.fromEntries(fields.map(([name, value]) => [ownName(name), value]));
}
