import { pages } from '@plovista/core/registries/pages';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import type { InAppPageRecord } from '@plovista/core/types';
import { accountPages } from './account/accountPages';
import { loginPages } from './account/loginPages';
import { samplePages } from './account/samplePages';
import { addressPages } from './address/addressPages';
import { cartPages } from './cartPages';
import { checkoutPages } from './checkoutPages';
import { contentPages } from './contentPages';
import { couponPages } from './couponPages';
import { listPages } from './listPages';
import { notFoundPages } from './notFoundPages';
import { olderCartPages } from './olderCartPages';
import { orderPages } from './orderPages';
import { overviewPages } from './overviewPages';
import { playgroundPages } from './playgroundPages';
import { productPages } from './product/productPages';
import { reviewPages } from './reviewPages';
import { searchPage } from './searchPage';
import { shellPages } from './shellPages';
import { ToolBarIcons } from './toolBarIcons';
import { wishListPage } from './wishListPage';

/** The shop's default pages, by id. One that anybody else registers opens in place of the one here. */
export const allPages: Record<string, InAppPageRecord> = {
  ...accountPages,
  ...addressPages,
  ...cartPages,
  ...checkoutPages,
  ...contentPages,
  ...couponPages,
  ...listPages,
  ...loginPages,
  ...notFoundPages,
  ...olderCartPages,
  ...orderPages,
  ...overviewPages,
  ...playgroundPages,
  ...productPages,
  ...reviewPages,
  ...samplePages,
  ...shellPages,
  searchPage,
  WishList: wishListPage,
};

export function registerCommercePages(): void {
  pages.registerDefaultPages(allPages);
  const { SEARCH, WISHLIST, CART } = ToolBarIcons;
  // The home screen, above its tabs.
  toolBarIcons.registerToolBarIconForPage('DrawerMenu', { icons: [SEARCH, WISHLIST, CART] });
}
