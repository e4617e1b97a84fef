import { translate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useRef, useState } from 'react';
import { messageAction } from '../../actions/showMessage';
import { changeBag } from '../products/changeBag';

interface ChangeableLine {
  lineItemId: string;
  variant: { product: unknown };
  quantity: number;
  maxQuantity: number;
  /** What analytics hear when the line leaves the bag. */
  removal: UnknownRecord;
}

interface VariantChange {
  variantId: string;
  customAttributes?: AttributeInput[];
}

const failure = 'Something went wrong, please try again';

/** How the shopper changes a line of the bag. Changes complete with the shop's answer, and say what it refused. */
export function useLineChanges(onAction: OnAction | undefined, line: ChangeableLine) {
  const { lineItemId, variant, quantity: current, maxQuantity, removal } = line;
  const [quantityLoading, setQuantityLoading] = useState(false);
  const [removeLoading, setRemoveLoading] = useState(false);
  const [variantUpdateLoading, setVariantUpdateLoading] = useState(false);
  // A second tap comes before the first has been drawn.
  const isQuantityChanging = useRef(false);
  const isRemoving = useRef(false);

  const updateAction = (quantity: number): ActionRecord => ({
    action: 'UPDATE_CART_V2',
    params: { lineItemId, product: variant.product, variant, quantity, updateCartPageStateRequired: true },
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
    quantityLoading,
    removeLoading,
    variantUpdateLoading,
    onQuantityChange,

    async increaseQuantity(step = 1): Promise<unknown> {
      if (current + step <= maxQuantity) return onQuantityChange(current + step);
      return onAction?.(messageAction('The maximum quantity for this product has been reached'));
    },

    decreaseQuantity: (step = 1): Promise<unknown> => onQuantityChange(Math.max(current - step, 0)),

    async onRemoveItem(): Promise<unknown> {
      if (isRemoving.current) return undefined;
      emitEvent('removeFromCart', removal);
      const setBusy = (isBusy: boolean) => {
        isRemoving.current = isBusy;
        setRemoveLoading(isBusy);
      };
      return changeBag(updateAction(0), { onAction, setBusy, failure: translate(failure) });
    },

    /** Puts another variant in the line's place. Without attributes, the line keeps its own. */
    updateLineItemVariant({ variantId, customAttributes }: VariantChange): Promise<unknown> {
      const update = { id: lineItemId, variantId, ...(customAttributes && { customAttributes }) };
      const params = { updateCartPageStateRequired: true, lineItemsToUpdate: [update] };
      const setBusy = setVariantUpdateLoading;
      return changeBag({ action: 'MANAGE_CART', params }, { onAction, setBusy, failure: false });
    },
  };
}
