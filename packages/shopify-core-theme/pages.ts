import type { InAppPageRecord } from '@plovista/core/types';
import { addressPages } from './address/addressPages';

/** The theme's pages, by id. They take the place of the shop's default pages. */
export const coreThemePages: Record<string, InAppPageRecord> = {
  ...addressPages,
};
