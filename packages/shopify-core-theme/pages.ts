import type { InAppPageRecord } from '@plovista/core/types';
import { cartPageCheckout } from '@plovista/shopify/pages/cartPages';
import { accountPages } from './account/accountPages';
import { addressPages } from './address/addressPages';
import { loginPages } from './login/loginPages';
import { orderPages } from './orders/orderPages';
import { searchPages } from './search/searchPages';

/** The theme's pages, by id. They take the place of the shop's default pages. */
export const coreThemePages: Record<string, InAppPageRecord> = {
  ...accountPages,
  ...addressPages,
  ...loginPages,
  ...orderPages,
  ...searchPages,
  cart: cartPageCheckout,
};
