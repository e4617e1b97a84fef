import { type Offer, offers } from '../shopify/data/offers';

const badgeOf = ({ percentage, rupees }: Offer): string => {
  if (percentage) return `${percentage}% OFF`;
  return rupees ? `₹${rupees} OFF` : 'FREE DELIVERY';
};

/** The codes that the app offers in the bag, as the data source "demo-coupons" gives them. */
export const couponList = () =>
  offers
    .filter(({ code, ended, isFor }) => code && !ended && !isFor)
    .map((offer) => ({
      coupon: offer.code,
      badge: badgeOf(offer),
      description: offer.title,
      value_type: offer.percentage ? 'percentage' : 'fixed',
      value: offer.percentage ?? offer.rupees ?? 0,
      from: offer.from,
    }));
