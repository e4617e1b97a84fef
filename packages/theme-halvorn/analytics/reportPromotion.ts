import { GoogleAnalytics } from './GoogleAnalytics';

interface Promotion {
  promotion_id: string | number | undefined;
  promotion_name: string | undefined;
  creative_name: string | undefined;
  creative_slot: string | undefined;
}

/** For a promotion without an id of its own: a random number from 1,000 to 100,000. */
export const randomId = () => 1000 + Math.floor(Math.random() * 99_001);

/** Reports that the shopper follows a promotion. The retailer's reports take one record here, not a list. */
export const reportPromotion = (promotion: Promotion): void =>
  void GoogleAnalytics('select_promotion', { items: promotion });
