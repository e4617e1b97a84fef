import type { InAppPageRecord } from '@plovista/core/types';

/** The account, and the ways into it. */
export const accountPages: Record<string, InAppPageRecord> = {};
