import type { CartLike } from './shown/legacyCart';

/** Whether there is anything to sell in a cart: what has sold out since stays in it with a quantity of 0. */
export const hasGoods = (cart: Pick<CartLike, 'lines'> | null | undefined): boolean =>
  cart?.lines?.nodes.some(({ quantity }) => quantity > 0) ?? false;
