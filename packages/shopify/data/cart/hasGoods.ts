import sumBy from 'lodash/sumBy';
import type { ShopifyCart } from '../client/documents/types';
import type { CartLike, LegacyCart } from './shown/legacyCart';

/** Whether there is anything of a line to sell: one that has sold out since stays in its cart with a quantity of 0. */
export const hasPieces = ({ quantity }: { quantity: number }): boolean => quantity > 0;

/** The pieces of a variant in a cart. It stands on several lines when the shopper chose different things for each. */
export const countVariant = (
  cart: Pick<ShopifyCart, 'lines'> | null | undefined,
  variantId: string,
): number =>
  sumBy(cart?.lines?.nodes, ({ merchandise, quantity }) => (merchandise.id === variantId ? quantity : 0));

/** Whether there is anything to sell in a cart. */
export const hasGoods = (cart: Pick<CartLike, 'lines'> | null | undefined): boolean =>
  cart?.lines?.nodes.some(hasPieces) ?? false;

/** A cart in its older shape with nothing but that. What has sold out is neither checked out nor bought. */
export const goodsOf = <Cart extends Partial<Pick<LegacyCart, 'lineItems'>>>(cart: Cart): Cart => ({
  ...cart,
  lineItems: { edges: (cart.lineItems?.edges ?? []).filter(({ node }) => hasPieces(node)) },
});
