import { pages } from '@plovista/core/registries/pages';
import type { InAppPageRecord } from '@plovista/core/types';
import { addressPages } from './address/addressPages';
import { checkoutPages } from './checkoutPages';

/** The shop's default pages, by id. One that anybody else registers opens in place of the one here. */
export const allPages: Record<string, InAppPageRecord> = {
  ...addressPages,
  ...checkoutPages,
};

export const registerCommercePages = (): void => pages.registerDefaultPages(allPages);
