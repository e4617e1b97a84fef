import { registerCommerceActions } from './actions/actionTable';
import { registerCommerceDeepLinkRoutes } from './actions/links/deepLinkRoutes';
import { registerWebViewUrlRules } from './actions/links/webViewUrlRules';
import { registerReusableBlocks } from './blocks/reusableBlocks';
import { registerTemplateFunctions } from './data/format/templateFunctions';
import { registerActionFilters } from './data/listFilters/actionFilters';
import { registerHiddenProducts } from './data/listFilters/hiddenProducts';
import { registerPageDefaults } from './data/pageDefaults/completePage';
import { registerProductScrollerDefaults } from './data/pageDefaults/productScroller';
import { registerShopifyDataSource } from './data/ShopifyDataSource';
import { registerShopConfig } from './data/shop/shopConfig';

/** Comes before plug-ins and themes, which change what stands here. */
export function registerShopify(): void {
  registerTemplateFunctions();
  registerShopConfig();
  registerShopifyDataSource();
  registerProductScrollerDefaults();
  registerPageDefaults();
  registerActionFilters();
  registerHiddenProducts();
  registerWebViewUrlRules();
  registerCommerceDeepLinkRoutes();
  registerCommerceActions();
  registerReusableBlocks();
}
