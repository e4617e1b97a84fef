import type { BlockViewProps } from '@plovista/app/types';
import { KeptRoom } from '@plovista/app/ui/KeptRoom';
import { useCart } from '../../data/cart/shown/useCart';
import { HeaderNotice, type HeaderNoticeProps } from '../../views/cart/HeaderNotice';

/** Says what the page's cart saves, if anything. The page may give words and a colour of its own. */
export function CartSavingsNotice({
  attributes,
}: BlockViewProps<NonNullable<HeaderNoticeProps['attributes']>>) {
  const { totalQuantity = 0, cartTotalSavings, cartTotalSavingsWithCurrency: totalSaved } = useCart();
  const text = `You saved ${totalSaved} on this order.`;
  return (
    <KeptRoom>
      {totalQuantity > 0 && cartTotalSavings > 0 && (
        <HeaderNotice testId="header-notice" attributes={{ text, totalSaved, ...attributes }} />
      )}
    </KeptRoom>
  );
}
