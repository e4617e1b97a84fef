import { useProductDetailV2 } from '@plovista/shopify/hooks/products/useProductDetailV2';
import { BuyBar, type BuyBarProps } from './BuyBar';

/** Buys the variant that the page has chosen, as far as the shop sells it. */
export function ActionButtons(props: BuyBarProps) {
  const detail = useProductDetailV2(props);
  if (detail.isDisablePurchase) return null;
  return <BuyBar {...props} detail={detail} isBuyNowOnly={detail.isBuyNowOnly} />;
}
