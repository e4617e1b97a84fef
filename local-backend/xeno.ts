import type { UnknownRecord } from '@plovista/core/types';
import { shop as keys } from '@plovista/platform/shop';
import { mediaUrl } from '../shop/media';
import { rewardsPage } from './commerce/rewards';
import { routes } from './http';
import { gid, numberIn } from './shopify/ids';
import { shop } from './shopify/service';

/** A loyalty service, with the page of the web store that shows members what they have collected. */
export const xeno = routes({
  'POST /loyalty_points/ajax/loyality_fetch_customer_ledger.php'(_, { body }) {
    const id = gid('Customer', new URLSearchParams(body).get('shopify_customerid') ?? '');
    const customer = shop.customers.find((candidate) => candidate.id === id);
    return customer ? { body: { success: true } } : { status: 404, body: { success: false } };
  },
  'GET /pages/rewards': (_, call) => rewardsPage(shop, call),
});

/** Demo settings of the plug-in, with the memberships that the demo shop has for plans. */
export const xenoSettings = (origin: string): UnknownRecord => ({
  discountPercentageOnMembership: '10',
  showMembershipPageButtonOnMenu: '1',
  showMembershipPageButtonOnCart: '1',
  showMembershipPageButtonOnPDP: '1',
  displayDiscountedPriceInPDP: '1',
  shopifyStoreUrl: keys.storeDomain,
  StoreDomainOriginUrl: keys.retailer.webOrigin,
  productids: [keys.catalogue.membership, keys.catalogue.webMembership].map((id) => ({
    product_id: numberIn(id),
  })),
  membershipPageId: 'MarivoInsiderPage',
  webStoreUrl: `${origin}/xeno`,
  membershipLogoUrl: mediaUrl('membership-card-navy', 240, 160),
  insiderLogoUrl: mediaUrl('insider-logo', 144, 54),
  joinBannerUrl: mediaUrl('join-insider-logo', 400, 120),
});
