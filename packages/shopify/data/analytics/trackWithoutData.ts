import { analytics } from '@plovista/core/analytics/analytics';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import {
  firstVariant,
  singleProductContext,
  singleProductParams,
  type TrackedProduct,
} from './productParams';

/** For callers that know a product only by its id or handle: these load it before they report it. */

type Product = TrackedProduct | null | undefined;

async function withProduct(params: UnknownRecord, report: (product: Product) => void): Promise<void> {
  if (getExtensionAsBoolean('shopify', 'disable_tracking_product_without_data')) return;
  try {
    const data = await runShopifyMethod<{ product: Product }>('product', params);
    report(data?.product);
  } catch (error) {
    logError('The product to report could not be loaded', error);
  }
}

export const trackProductViewedWithoutData = (
  productId?: string | null,
  productHandle?: string | null,
  _params?: UnknownRecord,
  extraContext?: UnknownRecord,
): Promise<void> =>
  withProduct(productId ? { productId } : { productHandle }, (product) => {
    if (!product) return;
    const params = singleProductParams(product, firstVariant(product));
    analytics.track('product_viewed', params, singleProductContext(product, undefined, null, extraContext));
  });

export const trackAddToCartWithoutData = (
  productId: string,
  variantId?: string,
  quantity = 1,
): Promise<void> =>
  withProduct({ productId }, (product) => {
    const variant = product?.variants?.edges?.find(({ node }) => node?.id === variantId);
    const params = singleProductParams(product, variant, { quantity });
    analytics.track('product_added_to_cart', params, singleProductContext(product));
  });
