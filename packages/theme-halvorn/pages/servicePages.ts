import type { InAppPageRecord } from '@plovista/core/types';

/** Stores, home visits and the membership. */
export const servicePages: Record<string, InAppPageRecord> = {};
