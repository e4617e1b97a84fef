import type { OnAction } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useCartActions } from '@plovista/shopify/hooks/cart/useCartActions';
import { useState } from 'react';
import { type BundleItemSelection, beginSelection, toBundleLines } from './bundleSelection';
import { type ProductBundle, productsOf } from './productBundle';

/** What the shopper wants of a bundle, with an entry for each of its products in their order. */
export function useBundleForm(bundle: ProductBundle, onAction: OnAction | undefined) {
  const [items, setItems] = useState(() => productsOf(bundle).map(beginSelection));
  const { manageCart, cartActionLoading } = useCartActions();
  const [, runAlone] = useSingleRun();

  return {
    items,
    isAdding: cartActionLoading,
    change: (index: number, item: BundleItemSelection) =>
      setItems((all) => all.map((own, place) => (place === index ? item : own))),

    /** Buys what is ticked, and leads to the bag. */
    async addToCart(): Promise<void> {
      const lines = toBundleLines(bundle, items);
      if (typeof lines === 'string') {
        await onAction?.({ action: 'SHOW_MESSAGE', params: { title: lines, message: lines } });
        return;
      }
      const request = { lineItemsToAdd: lines, showMessage: true, openCartOnComplete: true };
      await runAlone(() => manageCart(request));
    },
  };
}
