import { GoogleAnalytics } from './GoogleAnalytics';

interface Promotion {
  promotion_id: string | number | undefined;
  promotion_name: string | undefined;
  creative_name: string | undefined;
  creative_slot: string | undefined;
}

/** Reports that the shopper follows a promotion. The retailer's reports take one record here, not a list. */
export const reportPromotion = (promotion: Promotion): void =>
  void GoogleAnalytics('select_promotion', { items: promotion });
