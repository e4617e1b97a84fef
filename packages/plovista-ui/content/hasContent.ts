import { isEmpty } from '@plovista/core/dataSources/values';

/** Texts, lists and records that hold something; a number or a flag is none of them. */
export const hasContent = (value: unknown): boolean =>
  typeof value !== 'number' && typeof value !== 'boolean' && !isEmpty(value);
