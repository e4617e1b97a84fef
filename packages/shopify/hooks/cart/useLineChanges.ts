/*
 * Turns what the shopper does to one line into cart actions, and runs them through `changeBag`.
 * Quantity changes and removal share the action that `updateAction` builds, where removal is a
 * quantity of 0; a change of variant sends a different action. Each of the three kinds has its own
 * loading flag, so a page can show which one is under way.
 */
import { missTaps } from '@plovista/app/navigation/SecondTapShield';
import { translate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { emitEvent } from '@plovista/core/hooks/events';
import { useBusy } from '@plovista/core/state/useBusy';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useEffect } from 'react';
import { changeBag } from '../../actions/cart/changeBag';
import { messageAction } from '../../actions/showMessage';
import { getCart } from '../../data/cart/stored/storedCart';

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

declare module '@plovista/core/hooks/points' {
  interface Events {
    removeFromCart: (removal: UnknownRecord) => void;
  }
}

/** How the shopper changes a line of the bag. Changes complete with the shop's answer, and say what it refused. */
export function useLineChanges(onAction: OnAction | undefined, line: ChangeableLine) {
  const { lineItemId, variant, quantity: current, maxQuantity, removal } = line;
  const [quantityLoading, changeAlone] = useSingleRun();
  const [removeLoading, removeAlone] = useSingleRun();
  const [variantUpdateLoading, whileUpdating] = useBusy();
  useEffect(
    () => () => {
      // Runs when the line leaves the screen or its id changes. The stored cart is read at that
      // moment, not at the last render, so a line that is still in the bag, as when the page
      // closes, does not call `missTaps`.
      if (!getCart()?.lines.nodes.some(({ id }) => id === lineItemId)) missTaps();
    },
    [lineItemId],
  );

  const updateAction = (quantity: number): ActionRecord => ({
    action: 'UPDATE_CART_V2',
    params: { lineItemId, product: variant.product, variant, quantity, updateCartPageStateRequired: true },
  });

  const onQuantityChange = (quantity: number): Promise<unknown> =>
    changeAlone(() => changeBag(updateAction(quantity), { onAction, failure: translate(failure) }));

  return {
    quantityLoading,
    removeLoading,
    variantUpdateLoading,
    onQuantityChange,

    async increaseQuantity(step = 1): Promise<unknown> {
      // The step is taken whole or not at all: with 4 in the bag, a maximum of 5 and a step of 2,
      // the shopper gets the message and the quantity stays 4.
      if (current + step <= maxQuantity) return onQuantityChange(current + step);
      return onAction?.(messageAction('The maximum quantity for this product has been reached'));
    },

    // Stops at 0, so a step of 3 from 1 asks for 0 and not for −2.
    decreaseQuantity: (step = 1): Promise<unknown> => onQuantityChange(Math.max(current - step, 0)),

    onRemoveItem: (): Promise<unknown> =>
      removeAlone(() => {
        emitEvent('removeFromCart', removal);
        return changeBag(updateAction(0), { onAction, failure: translate(failure) });
      }),

    /** Puts another variant in the line's place. Without attributes, the line keeps its own. */
    updateLineItemVariant({ variantId, customAttributes }: VariantChange): Promise<unknown> {
      // The key is left out when no attributes were given. An empty list is still sent, because an
      // empty array is truthy.
      const update = { id: lineItemId, variantId, ...(customAttributes && { customAttributes }) };
      const params = { updateCartPageStateRequired: true, lineItemsToUpdate: [update] };
      return whileUpdating(() => changeBag({ action: 'MANAGE_CART', params }, { onAction, failure: false }));
    },
  };
}
