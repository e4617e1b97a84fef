import type { UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { mediaUrl } from '../../shop/media';
import { numberIn } from '../shopify/ids';

/** Demo settings of the plug-in "xeno", with the memberships that the demo shop has for plans. */
export const xenoSettings = (origin: string): UnknownRecord => ({
  discountPercentageOnMembership: '10',
  showMembershipPageButtonOnMenu: '1',
  showMembershipPageButtonOnCart: '1',
  showMembershipPageButtonOnPDP: '1',
  displayDiscountedPriceInPDP: '1',
  shopifyStoreUrl: shop.storeDomain,
  StoreDomainOriginUrl: shop.retailer.webOrigin,
  productids: [shop.catalogue.membership, shop.catalogue.webMembership].map((id) => ({
    product_id: numberIn(id),
  })),
  membershipPageId: 'MarivoInsiderPage',
  webStoreUrl: `${origin}/xeno`,
  membershipLogoUrl: mediaUrl('membership-card-navy', 240, 160),
  insiderLogoUrl: mediaUrl('insider-logo', 144, 54),
  joinBannerUrl: mediaUrl('join-insider-logo', 400, 120),
});
