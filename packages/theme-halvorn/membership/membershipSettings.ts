import { isRecord } from '@plovista/platform/isRecord';
import { mediaOf, settings, textOf } from '../settings';

const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

/** Which collection's title stands over the products for members. */
function bannerCollection(banners: unknown): string {
  const [first]: unknown[] = Array.isArray(banners) ? banners : [];
  return isRecord(first) && Array.isArray(first.collection) ? text(first.collection[0]) : '';
}

/** What the configuration says of the programme. */
export const membershipSettings = () => ({
  productId: textOf('membership_product_id'),
  variantId: textOf('membership_product_variant'),
  /** For a year, as it is shown. */
  amount: textOf('membership_amount'),
  joinText: textOf('join_membership_button_text'),
  discount: textOf('membership_discount_percentage'),
  discountText: textOf('membership_discount_description'),
  voucher: textOf('membership_voucher_amount'),
  voucherText: textOf('membership_voucher_description'),
  concierge: textOf('membership_concierge_service_number'),
  /** The offer of the shop that goes before this one. */
  otherDiscount: textOf('applied_discount_title'),
  termsUrl: textOf('membership_terms_and_conditions_url'),
  collectionId: textOf('membership_collection'),
  hasBanners: Array.isArray(settings.membership_banners) && settings.membership_banners.length > 0,
  bannerCollectionId: bannerCollection(settings.membership_banners),
  memberPicture: mediaOf('membership_top_image').url,
  joinPicture: mediaOf('no_membership_top_image').url,
  signUpPicture: mediaOf('no_membership_bottom_image').url,
  cartPicture: mediaOf('membership_cart_image').url,
});
