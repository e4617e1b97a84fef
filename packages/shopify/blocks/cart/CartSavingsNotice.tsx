import type { BlockViewProps } from '@plovista/app/types';
import { useCart } from '../../data/cart/shown/useCart';
import { HeaderNotice, type HeaderNoticeProps } from '../../views/cart/HeaderNotice';

/** Says what the page's cart saves, if anything. The page may give words and a colour of its own. */
export function CartSavingsNotice({
  attributes,
}: BlockViewProps<NonNullable<HeaderNoticeProps['attributes']>>) {
  const { totalQuantity = 0, cartTotalSavings, cartTotalSavingsWithCurrency: totalSaved } = useCart();
  if (totalQuantity === 0 || cartTotalSavings <= 0) return null;
  const text = `You saved ${totalSaved} on this order.`;
  return <HeaderNotice testId="header-notice" attributes={{ text, totalSaved, ...attributes }} />;
}
