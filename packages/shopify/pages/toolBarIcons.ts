import { appSettings } from '@plovista/core/appSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';

const { getOption, getOptionAsBoolean } = appSettings;

const toolBarIcon = (
  clientId: string,
  iconName: string,
  action: string,
  attributes: UnknownRecord = {},
): BlockRecord => ({
  name: 'plovista/toolbar-icon',
  clientId,
  attributes: {
    iconName,
    iconColor: getOption('toolbar_text_color'),
    plovistaAction: { action },
    ...attributes,
  },
});

const badge = {
  activeColor: getOption('primary_button_color'),
  activeTextColor: getOption('primary_button_text_color'),
};

const hidesWishlist = getOptionAsBoolean('hide_wishlist_on_topbar') || getOptionAsBoolean('hide_wishlist');

/** Icons for the end of a page's header, which a page names as its `toolBarItems`. */
export const ToolBarIcons = {
  WISHLIST: toolBarIcon('toolbar-icon-wishlist', 'heart', 'OPEN_WISHLIST', {
    ...badge,
    itemCount: '<% try{echo(appStorageState.saved_items_count)}catch(e){echo(0)}%>',
    __display: !hidesWishlist,
  }),
  SEARCH: toolBarIcon('toolbar-icon-search', 'search', 'OPEN_SEARCH', {
    __display: !getOptionAsBoolean('hide_search'),
  }),
  LOGIN_PAGE: toolBarIcon('toolbar-icon-login', 'user', 'OPEN_LOGIN_PAGE', {
    __visibility: () => !isLoggedIn(),
  }),
  LOGOUT: toolBarIcon('toolbar-icon-log-out', 'log-out', 'LOGOUT', {
    __visibility: () => isLoggedIn(),
  }),
  MY_ACCOUNT: toolBarIcon('toolbar-icon-my-account', 'user', 'OPEN_MY_ACCOUNT', {
    __visibility: () => isLoggedIn(),
  }),
  CART: {
    ...toolBarIcon('toolbar-icon-cart', 'shopping-cart', 'OPEN_CART', {
      ...badge,
      itemCount: '{{getCartTotalItemsCount(appStorageState.shopifyCart)}}',
      __display: !getOptionAsBoolean('hide_cart'),
    }),
    dependencies: { appStorageState: ['checkout', 'shopifyCart'] },
  },
} satisfies Record<string, BlockRecord>;
