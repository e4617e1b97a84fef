import { emptyCart } from '../cart/cart';
import { addLines } from '../cart/lines';
import type { SavedBag } from '../data/savedBag';
import type { Shop } from '../shop';
import type { Customer } from './customer';

/** Fills a bag and notes with its customer that it is theirs, so that each of their phones finds it. */
export function saveBag(shop: Shop, customer: Customer, bag: SavedBag): void {
  const cart = emptyCart(shop.newKey('cart'), 'IN');
  cart.buyer.customer = customer;
  for (const { handle, variant: title, quantity = 1, attributes } of bag) {
    const variants = shop.products.find((product) => product.handle === handle)?.variants;
    const variant = variants?.find((one) => !title || one.title === title);
    if (!variant?.stock) throw new Error(`There is no "${handle}" ${title ?? ''}`);
    const own = Object.entries(attributes).map(([key, value]) => ({ key, value }));
    addLines(shop, cart, [{ merchandiseId: variant.id, quantity, attributes: own }], []);
  }
  shop.carts.set(cart.id, cart);
  customer.metafields = { ...customer.metafields, 'custom.cart_id': cart.id };
}
