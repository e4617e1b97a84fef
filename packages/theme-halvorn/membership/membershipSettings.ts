import { useFresh } from '@plovista/core/hooks/drawing';
import { isRecord } from '@plovista/platform/isRecord';
import { mediaOf, settings } from '../settings';

const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

/** Which collection's title stands over the products for members. */
function bannerCollection(banners: unknown): string {
  const [first]: unknown[] = Array.isArray(banners) ? banners : [];
  return isRecord(first) && Array.isArray(first.collection) ? text(first.collection[0]) : '';
}

/** What the configuration says of the programme. */
export const membershipSettings = () => ({
  productId: text(settings.membership_product_id),
  variantId: text(settings.membership_product_variant),
  /** For a year, as it is shown. */
  amount: text(settings.membership_amount),
  joinText: text(settings.join_membership_button_text),
  discount: text(settings.membership_discount_percentage),
  discountText: text(settings.membership_discount_description),
  voucher: text(settings.membership_voucher_amount),
  voucherText: text(settings.membership_voucher_description),
  concierge: text(settings.membership_concierge_service_number),
  /** The offer of the shop that goes before this one. */
  otherDiscount: text(settings.applied_discount_title),
  termsUrl: text(settings.membership_terms_and_conditions_url),
  collectionId: text(settings.membership_collection),
  hasBanners: Array.isArray(settings.membership_banners) && settings.membership_banners.length > 0,
  bannerCollectionId: bannerCollection(settings.membership_banners),
  memberPicture: mediaOf('membership_top_image').url,
  joinPicture: mediaOf('no_membership_top_image').url,
  signUpPicture: mediaOf('no_membership_bottom_image').url,
  cartPicture: mediaOf('membership_cart_image').url,
});

export type MembershipSettings = ReturnType<typeof membershipSettings>;

export const useMembershipSettings = (): MembershipSettings => useFresh(membershipSettings);
