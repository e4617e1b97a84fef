/** Money off. Without a code it comes by itself. */
export interface Offer {
  title: string;
  code?: string;
  percentage?: number;
  rupees?: number;
  /** Marks the products that it is for; the whole bag when absent. */
  tag?: string;
  /** The bag's value in rupees from which it holds. */
  from?: number;
  /** Reduced garments count for that value with what they cost before. */
  countsEarlierPrices?: true;
  ended?: boolean;
  /** Of each so many full-price pieces in the bag, the cheapest is free. */
  setOf?: number;
  /** Members have it on all that isn't reduced, from the order on that makes them one. */
  forMembers?: boolean;
  /** What the shop has marked as a gift or a reward costs nothing, one piece of it. */
  forGifts?: true;
  /** It pays for the delivery and leaves the goods alone. */
  freeDelivery?: boolean;
  /** Only those who know its code find it. */
  isHidden?: true;
}

export const offers: readonly Offer[] = [
  { title: '10% off your first order', code: 'WELCOME10', percentage: 10 },
  { title: '₹500 off from ₹3000', code: 'HALVORN500', rupees: 500, from: 3000 },
  { title: '15% off linen', code: 'LINEN15', percentage: 15, tag: 'Linen' },
  { title: 'Free express delivery', code: 'EXPRESS', freeDelivery: true },
  // Typed as APP15 in an app with the plug-in "app-only-coupons", which adds the rest.
  { title: '15% off in the app', code: 'APP15_HVN', percentage: 15, isHidden: true },
  { title: 'Festive week', code: 'DIWALI25', percentage: 25, ended: true },
  { title: 'A wardrobe at once', rupees: 2000, from: 30000, countsEarlierPrices: true },
  { title: '5 Plus 1', setOf: 6 },
  { title: 'The Outfit', forMembers: true, percentage: 10 },
  { title: 'With our compliments', forGifts: true },
];

/** What the shop's codes still bring. */
export const openOffers = offers.filter(({ code, ended, isHidden }) => code && !ended && !isHidden);

/** Gift cards that were sold before, with what is left on them in rupees. */
export const demoGiftCards: Record<string, number> = {
  'HVRN-GIFT-1000': 1000,
  'HVRN-GIFT-5000': 5000,
  'HVRN-GIFT-0000': 0,
};
