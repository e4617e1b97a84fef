/*
 * Puts a button in place of the cart's coupon field and gives it a page of coupons to open. The
 * button dispatches OPEN_CART_COUPON_LIST, whose handler opens the page registered under pageId.
 * The list on that page gets its rows from getCouponList through the data source 'duvuz', and a
 * chosen coupon goes to APPLY_COUPON. These parts find each other by text alone, so the names in
 * the records and in activate must agree.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { actions } from '@plovista/core/registries/actions';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { pages } from '@plovista/core/registries/pages';
import type { BlockRecord, InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { showsCoupons } from '@plovista/shopify/pages/cartPages';
import {
  availableCoupons,
  cartCoupon,
  codesOfBag,
  couponPageLook,
} from '@plovista/shopify/pages/couponPages';
import { couponViews } from '@plovista/shopify/views/coupon/couponViews';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'duvuz-coupon-discount': {
      shop_domain?: string;
    };
  }
}

const id = 'duvuz-coupon-discount';
const pageId = 'DuvuzCartCouponList';

class DuvuzCoupons {
  getCouponList = async (shopDomain: string) => {
    // URLSearchParams encodes the domain, so a character such as & cannot begin another parameter.
    const query = new URLSearchParams({ shop_domain: shopDomain });
    const { data } = await http.get(`${serviceUrl('duvuz')}/ajax/get_customizer_api.php?${query}`);
    return data;
  };
}

/**
 * A template that stands for the code of the coupon in its row; it is used both as the text shown
 * and as the coupon to apply.
 */
const code = '{{blockItem.dropdown_cpn_code}}';

/**
 * The methodName below is the name of a method of DuvuzCoupons, and drp_cpns is the field of its
 * answer that holds the rows; a change to either has to be made here too.
 */
const couponPage: InAppPageRecord = {
  title: 'Apply Coupon',
  attributes: couponPageLook,
  blocks: [
    cartCoupon({
      __display: showsCoupons,
      defaultEditMode: true,
      ...codesOfBag,
      __plovistaStylesClassName: 'cartCouponCustomStyle',
    }),
    availableCoupons({
      couponCode: code,
      description: '{{blockItem.dropdown_cpn_text}}',
      plovistaAction: { action: 'APPLY_COUPON', params: { coupon: code } },
      dataSource: {
        source: 'duvuz',
        responseType: 'replace',
        repeatable: 'Yes',
        repeatItem: 'DataSource',
        attributes: {
          methodName: 'getCouponList',
          params: `<%=plugins['${id}'].settings.shop_domain%>`,
          mapping: { items: 'drp_cpns' },
        },
      },
    }),
  ],
};

const wayToCoupons: BlockRecord = {
  name: 'plovista/actionbar',
  clientId: 'cart-coupon-list-button',
  attributes: {
    containerStyle: { flex: 1 },
    title: 'Apply Coupon',
    plovistaAction: { action: 'OPEN_CART_COUPON_LIST' },
  },
  dependencies: { appStorageState: ['user'] },
};

/** Shows the coupons that the shop keeps at the Duvuz service, on a page of their own. */
export const duvuzCoupons: PluginRecord<typeof id> = {
  id,
  name: 'Duvuz Coupon Discount on Cart',
  activate(entry) {
    actions.registerAction('OPEN_CART_COUPON_LIST', (_, { handleAction }) =>
      handleAction({ action: 'OPEN_INAPP_PAGE', pageId, pageData: {} }),
    );
    pages.registerPage(pageId, couponPage);
    dataStore.registerDataSourceClass('duvuz', DuvuzCoupons);
    dataSourceConfig.registerDataSource('duvuz', { source: 'duvuz', config: entry?.settings });
    addFilter('inapp-page-data-response', 'bold-sub', (page, { pageId: opened }) => {
      // A page without blocks and a page without the field both end up as -1, which the check
      // below turns away.
      const field = page.blocks?.findIndex(({ name }) => name === 'plovista/CartCoupon') ?? -1;
      // The splice swaps one block for one in the page's own array: with the field at index 2 of
      // five blocks, the button takes index 2 and there are still five. Pages other than
      // cartPageV2 keep their field.
      if (opened === 'cartPageV2' && field >= 0) page.blocks?.splice(field, 1, wayToCoupons);
      return page;
    });
  },
  blocks: couponViews,
};
