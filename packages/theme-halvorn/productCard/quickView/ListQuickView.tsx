import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { QuickViewSheet } from './QuickViewSheet';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    showListQuickView?: boolean;
    /** The product that it shows. */
    productQuickView?: unknown;
  }
}

/** The quick view of a page, which opens for the product that the page's state names. */
export function ListQuickView({ onAction }: BlockViewProps) {
  const pageState = usePageStateApi();
  const isOpen = usePageState((state) => Boolean(state.showListQuickView));
  const product = readProduct(usePageState((state) => state.productQuickView));
  if (!product) return null;
  const { id } = product.node;
  return (
    <QuickViewSheet
      key={id}
      product={product}
      openQuickView={isOpen}
      setOpenQuickView={() =>
        pageState.getState().setPageState({ showListQuickView: false, productQuickView: null })
      }
      openProduct={() => onAction?.({ action: 'OPEN_PRODUCT', productId: id, productHandle: 'product' })}
    />
  );
}
