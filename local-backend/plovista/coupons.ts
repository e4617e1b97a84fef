/*
 * Translates the shop's open offers into the settings of the coupon plug-in, once, as the module
 * loads. A percentage goes before an amount in rupees, in the badge as in the value; an offer with
 * neither counts as "fixed" with the value "0".
 */
import type { PluginSettingsRecord } from '@plovista/core/types';
import { type Offer, openOffers } from '../shopify/data/offers';

/**
 * 15 percent gives "15% OFF", 500 rupees "₹500 OFF".
 */
const badgeOf = ({ percentage, rupees }: Offer): string => {
  if (percentage) return `${percentage}% OFF`;
  return rupees ? `₹${rupees} OFF` : 'FREE DELIVERY';
};

/** Offers the shop's codes in the bag. */
export const couponList: PluginSettingsRecord = {
  id: 'app-coupons-list',
  settings: {
    coupon_sort_method: 'discountValue',
    coupons: openOffers.map((offer) => ({
      enable: true,
      coupon: offer.code,
      badge: badgeOf(offer),
      description: offer.title,
      value_type: offer.percentage ? 'percentage' : 'fixed',
      value: String(offer.percentage ?? offer.rupees ?? 0),
      ...(offer.from && {
        purchase_requirements: 'cart_value',
        minimum_purchase_requirements_value: String(offer.from),
      }),
      ...(offer.tag && {
        calculation_based_on_tags: true,
        product_tags: [{ value: offer.tag }],
        inactive_message: `There is nothing with "${offer.tag}" in your bag`,
      }),
    })),
  },
};
