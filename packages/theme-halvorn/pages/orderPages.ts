import type { InAppPageRecord } from '@plovista/core/types';

/** Orders and addresses. */
export const orderPages: Record<string, InAppPageRecord> = {};
