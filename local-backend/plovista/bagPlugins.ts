/*
 * Holds demo settings under the name of each plug-in, as functions that build a new object at each
 * call. Because of that delay, products are looked up in the shop only when a plug-in's settings
 * are asked for, not when the module loads. Collections and the shop's domain come from the
 * platform's keys instead. The double braces in the messages stand in ordinary strings, so they
 * are passed on unfilled.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { shop as keys } from '@plovista/platform/shop';
import { shop } from '../shopify/service';

/**
 * Turns a readable handle into the pair of ids that the gift and product lists here are made of.
 * The first gift spreads the pair into a larger entry, which adds its backup products beside the
 * two ids.
 */
function firstVariant(handle: string) {
  const product = shop.products.find((candidate) => candidate.handle === handle);
  // A handle that matches nothing fails the whole settings object of its plug-in, so renaming a
  // product in the shop means changing its handle here too. The other plug-ins are not affected,
  // as each builds its settings in a function of its own.
  if (!product) throw new Error(`There is no product "${handle}".`);
  // A product without variants does not throw: its variant_gid is then undefined.
  return { product_gid: product.id, variant_gid: product.variants[0]?.id };
}

/** Demo settings of the plug-ins that give things into the bag, and limit what it holds. */
export const bagPlugins: Record<string, () => UnknownRecord> = {
  'plovista-free-gift': () => ({
    check_on_app_open: true,
    check_on_cart_open: true,
    can_delete_free_gift: false,
    can_modify_free_gift_quantity: false,
    free_gifts: [
      {
        name: 'A tie on the house',
        status: true,
        type: 'cart_value',
        cart_value_amount: '5000',
        products: [
          { ...firstVariant('silk-knit-tie'), backup_products: [firstVariant('ribbed-cotton-socks')] },
        ],
        pre_offer_apply_cart_message:
          'Add {{currencyHelper(difference, currentCart.totalPrice.currencyCode)}} more for a tie on the house',
      },
      {
        name: 'A square with linen',
        status: true,
        type: 'cart_value',
        cart_value_amount: '6000',
        cart_value_condition: 'include_collection',
        collections: [{ collection_id: keys.catalogue.linen }],
        products: [firstVariant('linen-pocket-square')],
        pre_offer_apply_cart_message:
          'Add {{currencyHelper(difference, currentCart.totalPrice.currencyCode)}} more in linen for a pocket square',
      },
    ],
  }),
  'plovista-shopify-cart-limit': () => ({
    enable_item_quantity_limit: true,
    item_quantity_value_limit: '3',
    item_quantity_limit_error_message: 'Three of a kind is all that we can sew at a time',
    enable_limit_cart_total_value: true,
    total_value_limit: '100000',
    disable_checkout: true,
    collection_based_limits: [
      {
        collections: [{ collection_id: keys.catalogue.polos }],
        enable_quantity_limit: true,
        quantity_value_limit: '4',
        quantity_limit_error_message:
          'Of our polos, {{totalValueLimit}} go with an order: please take {{totalDifference}} out',
        enable_item_quantity_limit: true,
        item_quantity_value_limit: '2',
        item_quantity_limit_error_message: 'Two of each polo is the most',
      },
    ],
  }),
  'app-only-coupons': () => ({
    couponPrefix: 'APP',
    couponSufix: 'HVN',
    coupons: [{ coupon: 'APP15', description: '15% off, and only in the app' }],
  }),
  'duvuz-coupon-discount': () => ({ shop_domain: keys.storeDomain }),
  'plovista-buy-x-get-y': () => ({
    trigger: 'pre-cart-response',
    free_gifts: [
      {
        status: true,
        products_required: [
          firstVariant('full-grain-leather-belt'),
          firstVariant('slate-washed-casual-chinos'),
        ],
        products_required_condition: 'all',
        products_to_add: [firstVariant('ribbed-cotton-socks')],
      },
    ],
  }),
};
