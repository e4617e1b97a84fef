import type { InAppPageRecord } from '@plovista/core/types';

/** What the brand stands for. */
export const storyPages: Record<string, InAppPageRecord> = {};
