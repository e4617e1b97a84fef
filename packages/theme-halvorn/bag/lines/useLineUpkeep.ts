import { useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { useCartActions } from '@plovista/shopify/hooks/cart/useCartActions';
import { useEffect, useEffectEvent } from 'react';
import { useSizoraResponse } from '../../cache';
import { isReadyToWear, savedDesignTypeOf } from '../../sizes/garment';
import { fetchSizoraRecommendedSize, type RecommendedSizeResult } from '../../sizes/profiles/isSizoraSaved';
import { findVariantInSize } from '../rules/findVariantInSize';
import { toOwnMembership } from '../rules/toOwnMembership';
import { sizeOfLine } from './garmentLine';

/** The size in which the shopper has garments of this kind made; nothing for what is ready to wear. */
function useRecommendation({ product }: ShopifyCartLine['merchandise']): RecommendedSizeResult | null {
  // Asked again whenever the fit profiles are loaded anew.
  useSizoraResponse();
  return useFresh(() =>
    isReadyToWear(product)
      ? null
      : fetchSizoraRecommendedSize(product.productType, savedDesignTypeOf(product)),
  );
}

/**
 * Keeps a line of the bag right: one whose garment is sold out in its size leaves, and a membership from the web store
 * becomes the app's own. Gives the size that the shopper has such garments made in.
 */
export function useLineUpkeep(line: ShopifyCartLine) {
  const { id, merchandise } = line;
  const { manageCart, cartActionLoading } = useCartActions();
  const recommendation = useRecommendation(merchandise);
  const size = recommendation && sizeOfLine(line, recommendation);
  const ownMembership = useFresh(() => toOwnMembership(line));

  const change = async (changes: Parameters<typeof manageCart>[0]) => {
    try {
      await manageCart({ ...changes, updateCartPageStateRequired: true });
    } catch (error) {
      logError('A line of the bag could not be put right', error);
    }
  };
  const dropSoldOut = useEffectEvent((wanted: string) => {
    if (findVariantInSize(merchandise, wanted)?.availableForSale === false) {
      void change({ lineItemsToRemove: [id] });
    }
  });
  const { productType } = merchandise.product;
  // What was sold out when the bag was last read may be there again.
  const isOld = usePageState((state) => state.isBlockDataOld === true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of garment is looked at anew
  useEffect(() => {
    if (size && !isOld) dropSoldOut(size);
  }, [size, isOld, productType]);

  const swapMembership = useEffectEvent(() => {
    if (ownMembership) void change({ lineItemsToUpdate: [ownMembership] });
  });
  useEffect(() => {
    if (!isOld) swapMembership();
  }, [isOld]);

  return { recommendation, isSwapping: ownMembership !== undefined && cartActionLoading };
}
