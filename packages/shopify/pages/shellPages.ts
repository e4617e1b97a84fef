import { appSettings } from '@plovista/core/appSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import type { AppStorage } from '@plovista/core/state/appStorage';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { Dimensions } from 'react-native';
import { drawerEntry } from './drawerEntry';
import { fillScreen } from './fillScreen';

const { getOption, getOptionAsBoolean } = appSettings;
const { color } = styles;

const showsLanguages = getOptionAsBoolean('show_language_switcher');

const DrawerMenu: InAppPageRecord = {
  clientId: 'page-DrawerMenu',
  attributes: {
    ...fillScreen(),
    backgroundColor: color.white,
    removeClippedSubviewsForIOS: false,
    insideSafeAreaView: true,
  },
  dataSource: {
    source: 'shopify',
    attributes: { methodName: 'getNavigationMenu' },
    // The menu is in the shopper's language. It is asked for once more where that failed.
    dependencies: { appStorageState: ['language'], pageState: ['refreshInAppPage'] },
  },
  blocks: [
    {
      name: 'shopify/drawer-header',
      clientId: 'drawer-header',
      attributes: {
        viewSingle: true,
        showLoginRegister: !getOptionAsBoolean('hide_login'),
        textColor: getOption('drawer_header_title_color'),
      },
      dependencies: { appStorageState: ['user'] },
    },
    {
      name: 'plovista/drawer-menu',
      clientId: 'normal-btn',
      attributes: { items: '{{blockData.data}}', drawerItem: true, viewSingle: true },
    },
  ],
  stickyFooter: {
    blocks: [
      drawerEntry(
        'plovista-app-settings',
        'App Settings',
        'settings',
        { action: 'OPEN_APP_SETTINGS' },
        { __display: getOptionAsBoolean('enable_currency_switcher') || showsLanguages },
      ),
    ],
  },
};

const SplashScreen: InAppPageRecord = {
  attributes: { headerShown: false },
  blocks: [{ name: 'plovista/splashScreen', clientId: 'splash-image', attributes: {} }],
};

/** For a plug-in that draws tabs within a page. It asks `__visibility` with the shopper, as the phone has kept him. */
const tab = (
  title: string,
  icon: string,
  pageId: string,
  __visibility: (user: AppStorage['user']) => boolean,
  params?: UnknownRecord,
): BlockRecord => ({
  name: 'plovista/tab-item',
  clientId: `tab-${pageId}`,
  attributes: { title, icon, __visibility },
  innerBlocks: [
    {
      name: 'plovista/actionBlock',
      attributes: { action: { action: 'OPEN_INAPP_PAGE', params: { value: pageId, ...params } } },
    },
  ],
});

const TabHome: InAppPageRecord = {
  attributes: { ...fillScreen(), renderType: 'normal' },
  blocks: [
    {
      name: 'plovista/tabs',
      attributes: { tabBarPosition: 'bottom', swipeEnabled: false },
      innerBlocks: [
        tab('Home', 'home', 'home', () => true, { category: getOption('open_category_id') }),
        tab('Cart', 'shopping-cart', 'cartPageV2', () => !getOptionAsBoolean('hide_cart')),
        tab('Wishlist', 'heart', 'WishList', () => false),
        tab('My Account', 'user', 'MyAccount', (user) => isLoggedIn({ user })),
        tab('Login', 'user', 'LoginOptions', (user) => !isLoggedIn({ user })),
      ],
    },
  ],
};

const AppSettings: InAppPageRecord = {
  title: 'Settings',
  attributes: {
    renderType: 'normal',
    ...fillScreen('#ffffff'),
  },
  blocks: [
    {
      // Plug-ins put their entries in here.
      name: 'plovista/blocksView',
      attributes: {},
      innerBlocks: [
        {
          name: 'plovista/actionbar',
          attributes: {
            title: 'Change App Language',
            leftIcon: 'globe',
            plovistaAction: { action: 'OPEN_LANGUAGES_PAGE' },
            __display: showsLanguages,
          },
        },
      ],
    },
  ],
};

const languageSwitcher: InAppPageRecord = {
  title: 'Change Language',
  attributes: { renderType: 'normal', rootContainerStyle: { flex: 1, backgroundColor: color.white } },
  blocks: [
    {
      name: 'plovista/LanguageChooser',
      attributes: {
        containerStyle: { flex: 1 },
        items: '{{blockItem.languages}}',
        selectedItem: '{{blockItem.language}}',
      },
    },
  ],
};

const { width, height } = Dimensions.get('window');

const ForceUpdateScreen: InAppPageRecord = {
  title: 'New Page',
  blocks: [
    {
      name: 'plovista/remoteTouchableImage',
      attributes: {
        name: 'newversionavailable',
        resizeMode: 'contain',
        style: { width: width || 360, height: height || 720, alignSelf: 'center' },
        plovistaAction: { action: 'OPEN_APP_STORE_PLAYSTORE' },
      },
    },
  ],
};

/** What stands around the shop: its menu, its settings, and what shows before it. */
export const shellPages: Record<string, InAppPageRecord> = {
  DrawerMenu,
  SplashScreen,
  TabHome,
  AppSettings,
  languageSwitcher,
  ForceUpdateScreen,
};
