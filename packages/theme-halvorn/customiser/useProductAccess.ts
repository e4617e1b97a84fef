import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';

/** The product that a view stands for, on its own page or on a card, and the ways to change the bag with it. */
export function useProductAccess(props: BlockViewProps, isQuickView: boolean) {
  const page = useProductDetail({ onAction: props.onAction, showAddedToCartMessage: false });
  const card = useProductListItem({
    onAction: props.onAction,
    blockData: isQuickView ? props.blockData : undefined,
    showAddedToCartMessage: false,
  });
  const change = async (plovistaAction: ActionRecord): Promise<unknown> => props.onAction?.(plovistaAction);
  return isQuickView
    ? {
        product: card.product,
        isAdding: card.isAddToCartLoading,
        addToCart: card.addToCart,
        updateCart: ({ plovistaAction }: { plovistaAction: ActionRecord }) => change(plovistaAction),
      }
    : {
        product: page.product,
        isAdding: page.addtoCartLoading,
        addToCart: page.addToCart,
        updateCart: page.updateCart,
      };
}
