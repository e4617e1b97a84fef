import { translate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useRef, useState } from 'react';
import { convertLineItems } from '../../data/cart/legacyCart';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import { currencyHelper } from '../../data/format/money';
import { changeBag, message } from '../products/changeBag';
import { describeCartLine } from './cartLine';
import { useCurrentCart } from './storedCarts';

interface CartProductProps {
  onAction?: OnAction;
  /** A line of the stored bag. */
  blockData?: unknown;
}

interface VariantChange {
  variantId: string;
  customAttributes?: AttributeInput[];
}

const failure = 'Something went wrong, please try again';

/** A line of the bag: what its card shows, and how the shopper changes it. Changes complete with the shop's answer. */
export function useCartProduct({ onAction, blockData }: CartProductProps) {
  // Settings and filters are read at each draw; nothing here subscribes to them.
  'use no memo';
  const currentCart = useCurrentCart();
  const [quantityLoading, setQuantityLoading] = useState(false);
  const [removeLoading, setRemoveLoading] = useState(false);
  const [variantUpdateLoading, setVariantUpdateLoading] = useState(false);
  // A second tap comes before the first has been drawn.
  const isQuantityChanging = useRef(false);

  const line = blockData as ShopifyCartLine;
  const state = describeCartLine(line);
  const { quantity: current, maxQuantity, title, variant } = state;
  const productId = variant.product.id;

  const updateAction = (quantity: number): ActionRecord => ({
    action: 'UPDATE_CART_V2',
    params: {
      lineItemId: line.id,
      product: variant.product,
      variant,
      quantity,
      updateCartPageStateRequired: true,
    },
  });

  const onQuantityChange = async (quantity: number): Promise<unknown> => {
    if (isQuantityChanging.current) return undefined;
    const setBusy = (isBusy: boolean) => {
      isQuantityChanging.current = isBusy;
      setQuantityLoading(isBusy);
    };
    return changeBag(updateAction(quantity), { onAction, setBusy, failure: translate(failure) });
  };

  return {
    ...state,
    lineItemErrorMessages: applyFilters<unknown[]>('cart-limit-line-item-validate-messages', [], {
      lineItem: convertLineItems(line),
      currentCart,
    }),
    quantityLoading,
    removeLoading,
    variantUpdateLoading,
    onQuantityChange,
    currencyHelper,

    async increaseQuantity(step = 1): Promise<unknown> {
      if (current + step <= maxQuantity) return onQuantityChange(current + step);
      return onAction?.(message('The maximum quantity for this product has been reached'));
    },

    decreaseQuantity: (step = 1): Promise<unknown> => onQuantityChange(Math.max(current - step, 0)),

    onRemoveItem(): Promise<unknown> {
      const { currencyCode: currency, amount: price } = line.estimatedCost.totalAmount;
      emitEvent('removeFromCart', { currency, title, price, id: productId, variant });
      const setBusy = setRemoveLoading;
      return changeBag(updateAction(0), { onAction, setBusy, failure: translate(failure) });
    },

    /** Puts another variant in the line's place. Without attributes, the line keeps its own. */
    updateLineItemVariant({ variantId, customAttributes }: VariantChange): Promise<unknown> {
      const update = { id: line.id, variantId, ...(customAttributes && { customAttributes }) };
      const params = { updateCartPageStateRequired: true, lineItemsToUpdate: [update] };
      const setBusy = setVariantUpdateLoading;
      return changeBag({ action: 'MANAGE_CART', params }, { onAction, setBusy, failure: false });
    },

    async openProduct({ extraParams }: { extraParams?: UnknownRecord } = {}): Promise<void> {
      if (!productId) return;
      await onAction?.({ action: 'OPEN_PRODUCT', productId, params: extraParams ? { extraParams } : {} });
    },
  };
}

export type CartLineItemState = ReturnType<typeof useCartProduct>;
