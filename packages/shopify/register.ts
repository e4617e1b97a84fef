import { provideActionForAddress } from '@plovista/app/start/deepLinkRoutes';
import { registerCommerceActions } from './actions/actionTable';
import { settleAddressBeforeCheckout } from './actions/address/settleBeforeCheckout';
import { registerCheckoutSheet } from './actions/checkout/checkoutSheetEvents';
import { tellOfLostGiftCards } from './actions/giftCard/tellOfLostGiftCards';
import { registerCommerceDeepLinkRoutes } from './actions/links/deepLinkRoutes';
import { getActionFromURL } from './actions/links/getActionFromURL';
import { registerWebViewUrlRules } from './actions/links/webViewUrlRules';
import { registerCommerceBlocks } from './blocks/commerceBlocks';
import { registerReusableBlocks } from './blocks/reusableBlocks';
import { followStoredCart, storeCartOnce } from './data/cart/stored/followStoredCart';
import { keepCartCurrent } from './data/cart/stored/keepCurrent';
import { registerResponseTransforms } from './data/catalogue/responseTransforms';
import { followTerms } from './data/client/followTerms';
import { tieCookiesToCustomer } from './data/customer/tieCookiesToCustomer';
import { registerTemplateFunctions } from './data/format/templateFunctions';
import { registerShopLanguages } from './data/languages/shopLanguages';
import { registerActionFilters } from './data/listFilters/actionFilters';
import { registerHiddenProducts } from './data/listFilters/hiddenProducts';
import { registerPageDefaults } from './data/pageDefaults/completePage';
import { registerProductScrollerDefaults } from './data/pageDefaults/productScroller';
import { registerShopifyDataSource } from './data/ShopifyDataSource';
import { registerShopConfig } from './data/shop/shopConfig';
import { forgetAtLogout } from './hooks/account/forgetAtLogout';
import { registerCommercePages } from './pages/allPages';
import { registerShopifyPlugin } from './plugin/shopifyPlugin';

/** Comes before plug-ins and themes, which change what stands here. */
export function registerShopify(): void {
  registerShopLanguages();
  registerTemplateFunctions();
  registerShopConfig();
  registerShopifyDataSource();
  followTerms();
  registerResponseTransforms();
  registerProductScrollerDefaults();
  registerPageDefaults();
  storeCartOnce();
  followStoredCart();
  keepCartCurrent();
  tieCookiesToCustomer();
  forgetAtLogout();
  registerActionFilters();
  registerHiddenProducts();
  registerWebViewUrlRules();
  registerCommerceDeepLinkRoutes();
  // Named only within the function, the router is loaded with the first link.
  provideActionForAddress((address) => getActionFromURL(address));
  registerCommerceActions();
  registerReusableBlocks();
  registerCommerceBlocks();
  registerCommercePages();
  registerCheckoutSheet();
  settleAddressBeforeCheckout();
  tellOfLostGiftCards();
  registerShopifyPlugin();
}
