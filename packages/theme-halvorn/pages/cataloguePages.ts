import type { InAppPageRecord } from '@plovista/core/types';

/** Collections, search and products. */
export const cataloguePages: Record<string, InAppPageRecord> = {};
