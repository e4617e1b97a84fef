import type { OnAction } from '@plovista/app/types';
import type { PageState } from '@plovista/core/state/pageState';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { membershipSettings } from '../membershipSettings';

/** A bag in the shape of the older checkout. */
interface Bag {
  lineItems: { edges: { node: { quantity: number; variant?: { id?: string } | null } }[] };
}

/** Whether the bag holds the membership, or the variant that the shopper has chosen on the page. */
export function isMembershipInCart(cart: Bag | null, chosenVariantId?: string): boolean {
  const wanted = [membershipSettings().variantId, chosenVariantId].filter(Boolean);
  return Boolean(
    cart?.lineItems.edges.some(({ node }) => hasPieces(node) && wanted.includes(node.variant?.id)),
  );
}

/** The membership among the variants of a page's product. Pages that were opened without a product have none. */
export const membershipVariantOf = (product: Partial<ProductEdge> | undefined) =>
  product?.node?.variants?.edges.find(({ node }) => node.id === membershipSettings().variantId);

interface JoinRequest {
  onAction: OnAction;
  /** The page that offers the membership, and its product. */
  page?: PageState;
  product?: ProductEdge;
  /** The bag's own page shows the change at once. */
  refreshesBag?: boolean;
}

/** Puts the membership into the bag: as the page's product, where that is the membership, else by the shop's ids. */
export function joinMembership({
  onAction,
  page,
  product,
  refreshesBag = true,
}: JoinRequest): Promise<unknown> {
  const variant = membershipVariantOf(product);
  if (variant) {
    return onAction({ action: 'ADD_TO_CART_V2', params: { variant, product, pageState: page } });
  }
  const { productId, variantId } = membershipSettings();
  return onAction({
    action: 'ADD_TO_CART_V2',
    params: {
      product: { node: { id: productId } },
      variant: { node: { id: variantId } },
      quantity: 1,
      ...(refreshesBag && { updateCartPageStateRequired: true }),
    },
  });
}
