import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { log } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { CartDeliveryAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useMemo, useState } from 'react';
import type { ShopifyCartLine } from '../../client/documents/types';
import { addCartDeliveryAddress } from '../change/directMutations';
import { getCart, shopifyCartToLegacyCart } from '../stored/storedCart';
import { getCartFigures } from './cartModel';
import { type CartLike, convertCartLineItemsToLegacyLineItems, type LegacyCart } from './legacyCart';
import type { CartLimitMessage } from './limitMessage';

interface CartProps {
  /** The block's own, for checking out and sharing. */
  onAction?: (action: ActionRecord) => unknown;
}

const noLines: ShopifyCartLine[] = [];

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** What keeps the bag as it is from being bought. */
    'cart-limit-validate-messages': (
      messages: CartLimitMessage[],
      about: { currentCart: LegacyCart },
    ) => CartLimitMessage[];
  }
}

/** The model of a cart screen, over the cart that its page holds. */
export function useCart({ onAction }: CartProps = {}) {
  const blockData = usePageState((state) => state.blockData) as CartLike | null | undefined;
  const canCheckout = usePageState((state) => state.canCheckout);
  const isCheckoutButtonLoading = usePageState((state) => state.isCheckoutButtonLoading);
  const setPageState = usePageState((state) => state.setPageState);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const [checkoutLoading, setCheckoutLoading] = useState(false);

  // Effects of cart screens run when these change, so they must stay the same while the cart does.
  const shownCart = useFresh(() => blockData ?? getCart());
  const lines = blockData?.lines?.nodes ?? noLines;
  const cart = useMemo(() => shopifyCartToLegacyCart(shownCart), [shownCart]);
  const lineItems = useMemo(() => convertCartLineItemsToLegacyLineItems(lines), [lines]);
  const figures = useFresh(() => getCartFigures(blockData ?? {}));
  const cartErrorMessages = useFilter('cart-limit-validate-messages', [], { currentCart: cart });

  return {
    ...figures,
    cart,
    lines,
    lineItems,
    deliveryGroups: cart.deliveryGroups,
    discountApplications: cart.discountApplications,
    cartErrorMessages,
    canCheckout,
    setCanCheckout: (value: unknown) => setPageStateVar('canCheckout', value),
    checkoutLoading,
    isCheckoutButtonLoading,

    async openCheckout(params?: UnknownRecord): Promise<void> {
      if (!onAction) {
        log('onAction is not defined=>');
        return;
      }
      setCheckoutLoading(true);
      try {
        await onAction({ action: 'START_CHECKOUT', params });
      } catch {
        // The action has told the shopper.
      } finally {
        setCheckoutLoading(false);
      }
    },

    shareCart: ({ message }: { message?: string }) =>
      onAction?.({ action: 'SHARE_CART', params: { message } }),

    async addCartDeliveryAddress(address: CartDeliveryAddressInput) {
      const result = await addCartDeliveryAddress(address);
      if (result.cart?.id) setPageState({ blockData: result.cart });
      return result;
    },
  };
}
