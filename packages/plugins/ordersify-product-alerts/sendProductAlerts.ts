/*
 * Turns the product and variant of the current page into a notification request, and answers with
 * a status instead of throwing when that request fails. The address is settled first, so a shopper
 * without one is asked for it and nothing is sent. After that, every failure inside the `try` ends
 * the same way: a log entry, a general message and "fail".
 */
import { log, logError } from '@plovista/core/log/developerLog';
import type { ActionHandler } from '@plovista/core/types';
import { expectDone } from '@plovista/platform/answers';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { shop } from '@plovista/platform/shop';
import { storageOf } from '@plovista/shopify/actions/shopper';
import { showFailure, showMessage } from '@plovista/shopify/actions/showMessage';
import { readProduct, type VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { findFirstVariant } from '@plovista/shopify/hooks/products/variants';

/** Has the customer told by e-mail when the variant that the page shows can be bought again. */
export const sendProductAlerts: ActionHandler<'SEND_PRODUCT_ALERTS'> = async ({ params }, deps) => {
  const { pageState = {} } = deps;
  const { user, language } = storageOf(deps);
  // With `||`, an empty address from a form also falls back to the user's own.
  const email = params?.email || user?.email;
  if (typeof email !== 'string' || !email) {
    await showMessage('Please enter your email', deps);
    return { status: 'fail' };
  }
  const product = readProduct(pageState.blockData)?.node;
  // The variant chosen on the page comes first; `findFirstVariant` decides only when none is
  // chosen.
  const variant = ((pageState.variant as VariantEdge | undefined) ?? findFirstVariant(product))?.node;
  try {
    // Thrown inside the `try` so that a page without a product also shows the failure message.
    if (!product || !variant) throw new Error('The page shows no product');
    const answer = await http.post(`${serviceUrl('ordersify')}/proxy/notification`, {
      product_id: Number(numericId(product.id)),
      variant_title: variant.title ?? '',
      vendor: product.vendor ?? '',
      sku: variant.sku ?? '',
      language: language ?? 'en',
      handle: product.handle ?? '',
      quantity: 1,
      shop: shop.storeDomain,
      message: null,
      name: null,
      email,
      send_type: 'email',
      variant_id: Number(numericId(variant.id)),
      product_title: product.title ?? '',
      variant_image: variant.image?.url ?? variant.image?.src ?? '',
      product_handle: product.handle ?? '',
      variant_price: Number(variant.price?.amount ?? 0),
    });
    // An answer can arrive and still refuse, as `{ success: false }` does; `expectDone` then
    // throws into the catch below.
    const { data } = expectDone(answer);
    log('The shop will tell of a product', data);
    return { status: 'success' };
  } catch (error) {
    logError('The shop was not asked to tell of a product', error);
    await showFailure(deps);
    return { status: 'fail' };
  }
};
