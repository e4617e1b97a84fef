import type { Product } from '../catalogue/records';

/** Money off. Without a code it comes by itself. */
export interface Offer {
  title: string;
  code?: string;
  percentage?: number;
  rupees?: number;
  /** The products that it is for; the whole bag when absent. */
  isFor?: (product: Product) => boolean;
  /** The bag's value in rupees from which it holds. */
  from?: number;
  ended?: boolean;
  /** Of each so many full-price garments in the bag, one piece of the cheapest is free. */
  setOf?: number;
  /** Members have it on all that isn't reduced, from the order on that makes them one. */
  forMembers?: boolean;
  /** What the shop has marked as a gift or a reward costs nothing, one piece of it. */
  forGifts?: true;
  /** It pays for the delivery and leaves the goods alone. */
  freeDelivery?: boolean;
}

export const offers: readonly Offer[] = [
  { title: '10% off your first order', code: 'WELCOME10', percentage: 10 },
  { title: '₹500 off from ₹3000', code: 'HALVORN500', rupees: 500, from: 3000 },
  { title: '15% off linen', code: 'LINEN15', percentage: 15, isFor: ({ tags }) => tags.includes('Linen') },
  { title: 'Free express delivery', code: 'EXPRESS', freeDelivery: true },
  { title: 'Festive week', code: 'DIWALI25', percentage: 25, ended: true },
  { title: 'A wardrobe at once', rupees: 2000, from: 30000 },
  { title: '5 Plus 1', setOf: 6 },
  { title: 'The Outfit', forMembers: true, percentage: 10 },
  { title: 'With our compliments', forGifts: true },
];

/** Gift cards that were sold before, with what is left on them in rupees. */
export const demoGiftCards: Record<string, number> = {
  'HVRN-GIFT-1000': 1000,
  'HVRN-GIFT-5000': 5000,
  'HVRN-GIFT-0000': 0,
};
