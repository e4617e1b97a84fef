import { applyFilters } from '@plovista/core/hooks/bus';
import { readText } from '@plovista/core/hooks/sent';
import { useInAppPage } from '@plovista/core/pages/useInAppPage';
import { useUser } from '@plovista/core/services/user';
import { keepShopTemplates } from '@plovista/core/template/shopTemplates';
import type { ActionRecord, BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { isLate } from '@plovista/platform/http';
import { randomUuid } from '@plovista/platform/uuid';
import mapValues from 'lodash/mapValues';
import pick from 'lodash/pick';
import { useEffect, useState } from 'react';
import type { ImageSourcePropType, TextStyle, ViewStyle } from 'react-native';
import { rememberFirstPages } from '../start/firstPages';
import { type Translate, translate, useTranslate } from '../theme/translations';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'home-tab-page-id': (pageId: string) => string;
    'home-tab-blocks': (tabs: BlockRecord[]) => BlockRecord[];
    'default-bottom-tab-blocks': (tabs: TabBlock[], about: { homePageName: string }) => TabBlock[];
  }
}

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
  /** What they were built from. */
  bar?: BlockRecord;
  isLoggedin?: boolean;
  language?: Translate;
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
export const defaultTabs = (): BlockRecord[] =>
  applyFilters('home-tab-blocks', [
    defaultTab(1, 'home', 'Home', 'home', 'home'),
    defaultTab(2, 'Wishlist', 'Wishlist', 'heart', 'WishList'),
    defaultTab(3, 'Cart', 'Cart', 'shopping-cart', 'cartPageCheckout'),
    defaultTab(5, 'Account', 'Account', 'user', 'myAccount'),
  ]);

const texts = [
  'routeName',
  'pageId',
  'title',
  'label',
  'tabBarLabel',
  'tabBarAccessibilityLabel',
  'tabBarTestID',
] as const;

/** No navigator and no label takes a record in the place of a text. */
const readAttributes = ({ attributes = {} }: BlockRecord): UnknownRecord & Partial<TabAttributes> => ({
  ...attributes,
  ...mapValues(pick(attributes, texts), readText),
});

/**
 * The account tab leads a guest to the login and a customer to the account. The name of its screen follows, unless a
 * tab page gives the tab no name but its id.
 */
function buildTab(block: BlockRecord, isLoggedIn: boolean, keepsId: boolean): TabBlock {
  const attributes = readAttributes(block);
  let { pageId, routeName } = attributes;
  const ownId = readText(block.clientId) || undefined;
  let clientId = ownId;
  if (pageId === 'myAccount') {
    pageId = isLoggedIn ? 'MyAccount' : 'LoginOptions';
    routeName &&= `${routeName}-${isLoggedIn ? 'MyAccount' : 'Login'}`;
    clientId &&= `${clientId}-${pageId}`;
  }
  const tabName = routeName || (keepsId ? ownId : clientId) || `tab-${randomUuid()}`;
  return { ...block, clientId, attributes: { ...attributes, pageId, tabName } };
}

/** A navigator refuses two screens of one name. The first tab keeps it, and is found by it. */
function nameApart(tabs: TabBlock[]): TabBlock[] {
  const taken = new Set(['TabItemBlockScreen']);
  return tabs.map((tab) => {
    const { tabName: own } = tab.attributes;
    let tabName = own;
    for (let number = 2; taken.has(tabName); number++) tabName = `${own}-${number}`;
    taken.add(tabName);
    return { ...tab, attributes: { ...tab.attributes, tabName } };
  });
}

/** Milliseconds until a tab page that got no answer is asked for again. */
const pause = 5000;

const firstTabName = 'nav-tab-item-1';

/** Without a single tab there would be no home screen. */
function buildTabs({ bar, isLoggedin, language, homePageName: before }: Tabs): Tabs {
  const ownTabs = bar?.innerBlocks?.length ? bar.innerBlocks : undefined;
  const tabs = (ownTabs ?? defaultTabs()).map((block) =>
    buildTab(block, isLoggedin === true, Boolean(ownTabs)),
  );
  const built = nameApart(tabs);
  const tabBlocks = applyFilters('default-bottom-tab-blocks', built, { homePageName: before });
  keepShopTemplates(tabBlocks);
  const homePageName = built.findLast((tab) => tab.attributes.isHomePage)?.attributes.tabName ?? before;
  return { tabBlocks, homePageName, bar, isLoggedin, language };
}

/** The tabs of the home screen: those of the shop's tab page, else four of the app's own. Other pages show them too. */
export function useTabBlocks() {
  const [pageId] = useState(() => applyFilters('home-tab-page-id', 'tabHome'));
  const [{ inAppPage, loading, error }, reload] = useInAppPage({ pageId, mayBeOlder: true });
  // Nobody reloads the tabs. A shop that has none of its own answers that, and is not asked again.
  useEffect(() => {
    if (!isLate(error)) return;
    const timer = setTimeout(reload, pause);
    return () => clearTimeout(timer);
  }, [error, reload]);
  const { isLoggedin } = useUser();
  const language = useTranslate();
  const [tabs, setTabs] = useState<Tabs>({ homePageName: firstTabName });
  const { tabBlocks, homePageName } = tabs;
  const bar = inAppPage?.blocks?.[0];

  const isDecided = Boolean(bar) || !loading;
  const isBuilt = tabs.bar === bar && tabs.isLoggedin === isLoggedin && tabs.language === language;
  if (isDecided && !isBuilt) setTabs(buildTabs({ bar, isLoggedin, language, homePageName }));

  const homePage = tabBlocks?.find(({ attributes }) => attributes.tabName === homePageName)?.attributes
    .pageId;
  const hasOwnTabs = Boolean(tabBlocks && bar?.innerBlocks?.length);
  useEffect(() => {
    if (hasOwnTabs) rememberFirstPages([pageId, homePage ?? 'home']);
  }, [hasOwnTabs, pageId, homePage]);

  const { tabBackgroundColor = '#ffffff', iconSize, fontSize, customTabStyles } = look(inAppPage);
  return { tabBlocks, homePageName, loading, tabBackgroundColor, iconSize, fontSize, customTabStyles };
}

const look = (page?: InAppPageRecord): TabBarLook => (page?.blocks?.[0]?.attributes ?? {}) as TabBarLook;
