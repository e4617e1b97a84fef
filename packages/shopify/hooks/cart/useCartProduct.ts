import type { OnAction } from '@plovista/app/types';
import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import type { UnknownRecord } from '@plovista/core/types';
import { convertLineItems, type LegacyLineItem } from '../../data/cart/shown/legacyCart';
import type { CartLimitMessage } from '../../data/cart/shown/limitMessage';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import { currencyHelper } from '../../data/format/money';
import { describeCartLine } from './cartLine';
import { useCurrentCart } from './storedCarts';
import { useLineChanges } from './useLineChanges';

interface CartProductProps {
  onAction?: OnAction;
  /** A line of the stored bag. */
  blockData?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** What keeps a line as it is from being bought. */
    'cart-limit-line-item-validate-messages': (
      messages: CartLimitMessage[],
      about: { lineItem: LegacyLineItem; currentCart: unknown },
    ) => CartLimitMessage[];
  }
}

/** A line of the bag: what its card shows, and how the shopper changes it. */
export function useCartProduct({ onAction, blockData }: CartProductProps) {
  const currentCart = useCurrentCart();
  const line = blockData as ShopifyCartLine;
  const state = useFresh(() => describeCartLine(line));
  const { quantity, maxQuantity, title, variant } = state;
  const productId = variant.product.id;
  const lineItemErrorMessages = useFilter('cart-limit-line-item-validate-messages', [], {
    lineItem: convertLineItems(line),
    currentCart,
  });
  const { currencyCode: currency, amount: price } = line.estimatedCost.totalAmount;
  const removal = { currency, title, price, id: productId, variant };
  const changes = useLineChanges(onAction, {
    lineItemId: line.id,
    variant,
    quantity,
    maxQuantity,
    removal,
  });

  return {
    ...state,
    ...changes,
    lineItemErrorMessages,
    currencyHelper,

    async openProduct({ extraParams }: { extraParams?: UnknownRecord } = {}): Promise<void> {
      if (!productId) return;
      await onAction?.({ action: 'OPEN_PRODUCT', productId, params: extraParams ? { extraParams } : {} });
    },
  };
}

export type CartLineItemState = ReturnType<typeof useCartProduct>;
