import type { InAppPageRecord } from '@plovista/core/types';

/** The bag and the wish list. */
export const bagPages: Record<string, InAppPageRecord> = {};
