/*
 * Builds a page record whose single block is a tab bar with five tabs. A tab either names a page
 * by `pageId` or carries a `plovistaAction`; `tab` adds the look that they share.
 */
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { palette } from '../../pictures/palette';
import { block } from '../build';
import type { Page } from '../page';

/**
 * `attributes` is spread last, so a tab can replace any shared value. `clientId` follows from the
 * route name ("bag" gives "tab-bag"), so route names have to differ.
 */
const tab = (routeName: string, label: string, iconName: string, attributes: UnknownRecord): BlockRecord => ({
  ...block('nav-tab-item', {
    routeName,
    title: label,
    label,
    iconName,
    defaultColor: palette.slate,
    activeColor: palette.ink,
    fontWeight: 'medium',
    ...attributes,
  }),
  clientId: `tab-${routeName}`,
});

/** The first block is the tab bar, the blocks in it are the tabs. */
export const tabHome: Page = () => ({
  title: 'Tabs',
  blocks: [
    block('nav-tabs', { tabBackgroundColor: palette.paper, iconSize: 20, fontSize: 11 }, [
      tab('shop', 'Home', 'home', { pageId: 'home', isHomePage: true }),
      tab('search', 'Search', 'search', { plovistaAction: { action: 'OPEN_SEARCH' } }),
      tab('bag', 'Bag', 'shopping-bag', { plovistaAction: { action: 'OPEN_CART' }, count: 'cart' }),
      tab('account', 'Account', 'user', { pageId: 'myAccount' }),
      tab('menu', 'Menu', 'menu', { plovistaAction: { action: 'OPEN_DRAWER' } }),
    ]),
  ],
});
