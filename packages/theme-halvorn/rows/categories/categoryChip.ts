import { isRecord } from '@plovista/platform/isRecord';
import type { CategoryMetaobject } from './GetMetaObjects';

export interface CategoryChip {
  display_name?: string;
  label?: string;
  /** JSON of a record with the `url` of the chip’s collection. */
  link?: string;
}

const keys = ['display_name', 'label', 'link'] as const;

export const chipOf = (metaobject: CategoryMetaobject | null): CategoryChip =>
  Object.fromEntries(
    keys.flatMap((key) => {
      const value = metaobject?.fields?.find((field) => field.key === key)?.value;
      return value ? [[key, value]] : [];
    }),
  );

/** The web address that a chip leads to. */
export function urlOf({ link }: CategoryChip): string | undefined {
  try {
    const record: unknown = JSON.parse(link ?? 'null');
    return isRecord(record) && typeof record.url === 'string' ? record.url : undefined;
  } catch {
    return undefined;
  }
}

export const handleIn = (url = ''): string => url.slice(url.lastIndexOf('/') + 1);
