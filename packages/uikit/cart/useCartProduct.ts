import type { OnAction } from '@plovista/app/types';
import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { usePluginStore } from '@plovista/core/plugins/store';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import { useLineChanges } from '@plovista/shopify/hooks/cart/useLineChanges';
import { describeLegacyLine, type LegacyCartLine } from './legacyCartLine';

interface CartProductProps {
  onAction?: OnAction;
  /** A line of a bag in the older shape. */
  blockData?: unknown;
}

const referrer = { name: 'cart-product', type: 'cart-product-list', title: 'Cart' };

/** A line of a bag in the older shape: what its card shows, and how the shopper changes it. */
export function useCartProduct({ onAction, blockData }: CartProductProps) {
  // The shop's settings say how prices are written and what may be changed.
  usePluginStore((state) => state.plugins.shopify);
  const currentCart = usePageState((state) => state.blockData);
  const lineItem = blockData as LegacyCartLine;
  const { node } = lineItem;
  const state = useFresh(() => describeLegacyLine(lineItem));
  const { title, variant, quantity, maxQuantity } = state;
  const lineItemErrorMessages = useFilter('cart-limit-line-item-validate-messages', [], {
    lineItem,
    currentCart,
  });
  const total = node.estimatedCost?.totalAmount;
  const changes = useLineChanges(onAction, {
    lineItemId: node.id,
    variant,
    quantity,
    maxQuantity,
    removal: { currency: total?.currencyCode, title, price: total?.amount, id: node.id, variant },
  });

  return {
    ...state,
    ...changes,
    lineItemErrorMessages,
    currencyHelper,

    async openProduct({ extraParams }: { extraParams?: UnknownRecord } = {}): Promise<void> {
      const productId = variant.product.id;
      if (!productId) return;
      const params = { surface: 'cart-product', referrer, ...(extraParams && { extraParams }) };
      await onAction?.({ action: 'OPEN_PRODUCT', productId, variantId: variant.id, params });
    },
  };
}
