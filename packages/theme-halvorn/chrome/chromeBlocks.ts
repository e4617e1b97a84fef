import type { BlockTable } from '@plovista/core/types';
import { HvnBottomTab } from './bars/HvnBottomTab';
import { HvnStickyHeader } from './bars/HvnStickyHeader';
import { HvnActionBar } from './menu/HvnActionBar';
import { HvnCollapsibleDrawerMenu } from './menu/HvnCollapsibleDrawerMenu';
import { HvnCollectionTiles } from './menu/HvnCollectionTiles';
import { HvnDrawerMenu } from './menu/HvnDrawerMenu';
import { HvnProfileHeader } from './menu/HvnProfileHeader';
import { HvnPromoMenuItem } from './menu/HvnPromoMenuItem';
import { HvnSearchBar } from './search/HvnSearchBar';
import { HvnContactHeader } from './toolbar/HvnContactHeader';
import { HvnToolbarButton } from './toolbar/HvnToolbarButton';

/** What stands around every page: bars, menus and the search field. */
export const chromeBlocks: BlockTable = {
  'halvorn/collection': () => HvnCollectionTiles,
  'halvorn/header': () => HvnContactHeader,
  'halvorn/hvn-menu-item': () => HvnPromoMenuItem,
  'halvorn/profile-header': () => HvnProfileHeader,
  'halvorn/sticky-header': () => HvnStickyHeader,
  'halvorn/toolbar-icon': () => HvnToolbarButton,
  'plovista/actionbar': () => HvnActionBar,
  'plovista/bottom-tab': () => HvnBottomTab,
  'plovista/menu-item': () => HvnActionBar,
  'plovista/drawer-menu': () => HvnDrawerMenu,
  'plovista/collapsible-drawer-menu': () => HvnCollapsibleDrawerMenu,
  'shopify/search-bar': () => HvnSearchBar,
};
