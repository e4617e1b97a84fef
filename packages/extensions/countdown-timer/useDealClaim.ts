import { useScrollToBlock } from '@plovista/app/page/listContexts';
import { translate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { bagMessage, readResult } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { asWhole } from '@plovista/shopify/data/cart/change/cartQueue';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import { checkoutOf, getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import type { ProductDetailState } from '@plovista/shopify/hooks/products/useProductDetail';
import { useRef } from 'react';
import { holdsCode } from './holdsCode';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Set by a theme that needs the size of the product before the claim can go on. */
    dealNeedsSize?: boolean;
  }
}

type DealProduct = Pick<ProductDetailState, 'product' | 'productId' | 'addToCart'>;

/** Puts the product of the page into the bag with the code of a deal. */
export function useDealClaim(
  { product, productId, addToCart }: DealProduct,
  coupon: string | undefined,
  onAction: OnAction | undefined,
) {
  // The bag has the code as it was sent.
  const code = useFilter('plovista-app-only-coupon', coupon ?? '');
  const isClaimed = useAppStorage((state) => holdsCode(checkoutOf(state), code));
  const [isClaiming, runAlone] = useSingleRun();
  const themeAction = useFilter('add-to-cart-button-custom-action', false);
  const pageState = usePageStateApi();
  const { scrollToClientId } = useScrollToBlock();
  /** Whether an earlier claim was left half-way. */
  const isBegun = useRef(false);

  const isInBag = () =>
    getCart()?.lines.nodes.some((line) => line.merchandise.product.id === productId && hasPieces(line));

  const addProduct = () => {
    if (!themeAction) return addToCart();
    pageState.getState().setPageStateVar('dealNeedsSize', false);
    const params = { ...themeAction.params, product, stateKey: 'dealNeedsSize' };
    return addToCart({ plovistaAction: { ...themeAction, params } });
  };

  /** Tells whether the product is there. A claim that is made again adds no second piece. */
  const bringIntoBag = async (): Promise<boolean> => {
    if (isBegun.current && isInBag()) return true;
    isBegun.current = true;
    const result = await addProduct();
    if (readResult(result).status === 'success' || isInBag()) return true;
    if (pageState.getState().dealNeedsSize) {
      await onAction?.(messageAction('Please Select Size First'));
      scrollToClientId('product-size-guide', { viewPosition: 0.15 });
    }
    return false;
  };

  const claim = async () => {
    if (!(await bringIntoBag())) return;
    try {
      const params = { coupon, updateCartPageStateRequired: false };
      const result = await onAction?.({ action: 'APPLY_COUPON', params });
      if (!result || result.error) return;
      isBegun.current = false;
      // It takes the place of the one about the bag. Who no longer reads that would add the product again.
      await onAction?.(
        bagMessage(`${translate('Added to cart')}. ${translate('Successfully offer claimed')}`),
      );
    } catch (error) {
      logError('The code of a deal could not be applied', error);
      await onAction?.(messageAction(somethingWentWrong));
    }
  };

  // A checkout that is opened meanwhile would sell the product without the code.
  return { isClaimed, isClaiming, claim: () => void runAlone(() => asWhole(claim())) };
}
