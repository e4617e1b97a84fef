import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isTrue } from '@plovista/core/switches';
import type { ProductEdge, ProductRecord } from '../../data/catalogue/productRecord';

/** Whether the shop has taken a product off sale. No card or page offers to buy it then. */
export const isOffSale = (product: ProductRecord | undefined, edge?: ProductEdge): boolean =>
  product?.tags?.includes('_plovista_disable_purchase') ||
  [product, edge].some((holder) => isTrue(holder?.plovista_hide_product_status?.value));

/** What a product's tags and the shop's settings say about buying it. */
export function getPurchaseRules(product: ProductRecord | undefined, edge?: ProductEdge) {
  const hasTag = (tag: string): boolean => product?.tags?.includes(tag) ?? false;
  return {
    hasTag,
    isBuyNowOnly: hasTag('_plovista_buy_now_only'),
    isDisablePurchase: isOffSale(product, edge),
    preOrderEnabled: getExtensionAsBoolean('shopify', 'enable_pre_order_on_all_out_of_stock_products'),
  };
}
