import { useAction } from '@plovista/app/actions/useAction';
import { usePageState } from '@plovista/core/state/pageState';
import { useState } from 'react';
import type { ManageAnswer } from '../../actions/cart/cartActions';
import type { CartChangeRequest } from '../../actions/cart/cartChangeRequest';
import { NavigationAction } from '../../actions/navigation/NavigationAction';

interface CartChange
  extends Pick<
    CartChangeRequest,
    'lineItemsToAdd' | 'lineItemsToUpdate' | 'lineItemsToRemove' | 'applyDiscountCode' | 'removeDiscountCode'
  > {
  /** Tells the shopper what came of it. Without it, the caller reads the result. */
  showMessage?: boolean;
  /** Leads to the bag afterwards, whatever the shop has said. */
  openCartOnComplete?: boolean;
  /** Shows the new bag on the page that the caller stands on. */
  updateCartPageStateRequired?: boolean;
}

/** Changes the bag from any page, several lines at once. */
export function useCartActions() {
  const onAction = useAction();
  const setBlockData = usePageState((state) => state.setBlockData);
  const [cartActionLoading, setCartActionLoading] = useState(false);

  const change = async (params: Omit<CartChange, 'openCartOnComplete'>) => {
    setCartActionLoading(true);
    try {
      return await onAction({ action: 'MANAGE_CART', params: { ...params } });
    } finally {
      setCartActionLoading(false);
    }
  };

  return {
    cartActionLoading,

    async manageCart(request: CartChange): Promise<ManageAnswer | undefined> {
      const { showMessage, openCartOnComplete, updateCartPageStateRequired, ...changes } = request;
      const result = await change({ ...changes, ...(showMessage && { showMessage }) });
      if (openCartOnComplete) await onAction(NavigationAction.openCart());
      if (updateCartPageStateRequired && result?.cartResponse) setBlockData(result.cartResponse);
      return result;
    },
  };
}
