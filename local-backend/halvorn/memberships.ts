import type { Call, Reply, RouteTable } from '../http';
import { numberIn } from '../shopify/ids';
import type { Shop } from '../shopify/shop';
import { isFromApp } from './isFromApp';

/** Codes that the bag takes, for the member and his friends. */
const codes = ['HALVORN500', 'LINEN15'];

function couponsOf(shop: Shop, call: Call): Reply {
  const { query } = call;
  if (!isFromApp(call)) return { status: 401, body: { success: false } };
  const member = shop.customers.find(
    (customer) => numberIn(customer.id) === query.get('customerId') && customer.email === query.get('email'),
  );
  const membershipEndDate = member?.metafields['custom.membership_end_date'];
  if (!membershipEndDate) return { body: { success: false } };
  const membershipStartDate = member.metafields['custom.membership_start_date'];
  return {
    body: {
      success: true,
      isRenewed: false,
      membershipStartDate,
      membershipEndDate,
      couponStartDate: membershipStartDate,
      codes,
    },
  };
}

/** What members get for their year. */
export const membershipRoutes = (shop: Shop): RouteTable => ({
  'GET /membership/getCustomerCoupons': (_, call) => couponsOf(shop, call),
});
