import { applyFilters } from '@plovista/core/hooks/bus';
import { useInAppPage } from '@plovista/core/pages/useInAppPage';
import { useUser } from '@plovista/core/services/user';
import type { ActionRecord, BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { randomUuid } from '@plovista/platform/uuid';
import { useEffect, useState } from 'react';
import type { ImageSourcePropType, TextStyle, ViewStyle } from 'react-native';
import { translate } from '../theme/translations';

export interface TabAttributes {
  /** The name of the tab's screen. */
  tabName: string;
  routeName?: string;
  pageId?: string;
  title?: string;
  label?: string;
  tabBarLabel?: string;
  tabId?: string;
  /** This tab opens first. */
  isHomePage?: unknown;
  /** A press opens the page on the main stack. */
  openSeperatePage?: unknown;
  /** A press runs it in place of switching to the tab. */
  plovistaAction?: ActionRecord;
  iconName?: string;
  activeImage?: { url?: string };
  defaultImage?: { url?: string };
  activebase64Icon?: ImageSourcePropType;
  defaultbase64Icon?: ImageSourcePropType;
  enableIndividualIconSize?: unknown;
  individualIconSize?: number | string;
  defaultColor?: string;
  activeColor?: string;
  fontWeight?: 'bold' | 'medium' | 'regular';
  customStyle?: ViewStyle;
  specialItemBg?: string;
  /** "wishlist" counts the saved items, any other value what is in the cart. */
  count?: unknown;
  toolBarCustomStyles?: { countStyle?: ViewStyle; countTextStyle?: TextStyle; textStyle?: TextStyle };
  hideTabBar?: unknown;
  tabBarAccessibilityLabel?: string;
  tabBarTestID?: string;
}

export interface TabBlock extends BlockRecord {
  attributes: TabAttributes & UnknownRecord;
}

export interface TabBarLook {
  tabBackgroundColor?: string;
  iconSize?: number;
  fontSize?: number;
  customTabStyles?: ViewStyle;
}

interface Tabs {
  /** None until they have first been built. */
  tabBlocks?: TabBlock[];
  /** The name of the tab that opens first. */
  homePageName: string;
}

const defaultTab = (
  number: number,
  tabId: string,
  title: string,
  iconName: string,
  pageId: string,
): BlockRecord => {
  const clientId = `nav-tab-item-${number}`;
  return {
    name: 'plovista/nav-tab-item',
    clientId,
    attributes: { tabName: clientId, tabId, title: translate(title), iconName, pageId },
  };
};

/** Callbacks may change the list in place; what they return counts. */
const defaultTabs = (): BlockRecord[] =>
  applyFilters('home-tab-blocks', [
    defaultTab(1, 'home', 'Home', 'home', 'home'),
    defaultTab(2, 'Wishlist', 'Wishlist', 'heart', 'WishList'),
    defaultTab(3, 'Cart', 'Cart', 'shopping-cart', 'cartPageCheckout'),
    defaultTab(5, 'Account', 'Account', 'user', 'myAccount'),
  ]);

/** The account tab leads a guest to the login and a customer to the account, under another name each. */
function buildTab(block: BlockRecord, isLoggedIn: boolean): TabBlock {
  const attributes = (block.attributes ?? {}) as UnknownRecord & Partial<TabAttributes>;
  const { routeName } = attributes;
  let { clientId } = block;
  let { pageId } = attributes;
  let tabName = routeName;
  if (pageId === 'myAccount') {
    pageId = isLoggedIn ? 'MyAccount' : 'LoginOptions';
    clientId = `${clientId}-${pageId}`;
    tabName = routeName && `${routeName}-${isLoggedIn ? 'MyAccount' : 'Login'}`;
  }
  return {
    ...block,
    clientId,
    attributes: { ...attributes, pageId, tabName: tabName || clientId || `tab-${randomUuid()}` },
  };
}

/** Tabs of a page keep their own id as the name of their screen, also when the account page takes another one. */
function buildPageTab(block: BlockRecord, isLoggedIn: boolean): TabBlock {
  const tab = buildTab(block, isLoggedIn);
  const { routeName } = tab.attributes;
  return routeName || !block.clientId
    ? tab
    : { ...tab, attributes: { ...tab.attributes, tabName: block.clientId } };
}

/** The tabs of the home screen: those of the shop's tab page, else four of the app's own. */
export function useTabBlocks() {
  const [pageId] = useState(() => applyFilters('home-tab-page-id', 'tabHome'));
  const [{ inAppPage, loading }] = useInAppPage({ pageId });
  const { isLoggedin } = useUser();
  const [tabs, setTabs] = useState<Tabs>({ homePageName: 'nav-tab-item-1' });
  const bar = inAppPage?.blocks?.[0];

  useEffect(() => {
    if (!bar && loading) return;
    const built = bar
      ? (bar.innerBlocks ?? []).map((block) => buildPageTab(block, isLoggedin))
      : defaultTabs().map((block) => buildTab(block, isLoggedin));
    const home = built.findLast((tab) => tab.attributes.isHomePage);
    setTabs(({ homePageName }) => ({
      tabBlocks: applyFilters('default-bottom-tab-blocks', built, { homePageName }),
      homePageName: home?.attributes.tabName ?? homePageName,
    }));
  }, [bar, loading, isLoggedin]);

  const { tabBackgroundColor = '#ffffff', iconSize, fontSize, customTabStyles } = look(inAppPage);
  return { ...tabs, loading, tabBackgroundColor, iconSize, fontSize, customTabStyles };
}

const look = (page?: InAppPageRecord): TabBarLook => (page?.blocks?.[0]?.attributes ?? {}) as TabBarLook;
