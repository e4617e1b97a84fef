import type { CartLike, LegacyCart } from './shown/legacyCart';

/** Whether there is anything to sell in a cart: what has sold out since stays in it with a quantity of 0. */
export const hasGoods = (cart: Pick<CartLike, 'lines'> | null | undefined): boolean =>
  cart?.lines?.nodes.some(({ quantity }) => quantity > 0) ?? false;

/** A cart in its older shape with nothing but that. What has sold out is neither checked out nor bought. */
export const goodsOf = <Cart extends Partial<Pick<LegacyCart, 'lineItems'>>>(cart: Cart): Cart => ({
  ...cart,
  lineItems: { edges: (cart.lineItems?.edges ?? []).filter(({ node }) => node.quantity > 0) },
});
