import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { setBlockData } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import type { CountryCode, LanguageCode } from '@shopify/hydrogen-react/storefront-api-types';
import type { ShopifyCart } from '../client/documents/types';
import { requestLanguage } from '../client/storefrontAccess';
import { type CartLike, type LegacyCart, toLegacyCart } from './legacyCart';

type Stored<T> = T | null | undefined;

const store = (values: UnknownRecord) =>
  appStorageApi()
    .getState()
    .setState((draft) => void Object.assign(draft, values));

/** The shopper's cart, in what an app storage holds; nothing until there is one. */
export const cartOf = ({ shopifyCart }: UnknownRecord) => shopifyCart as Stored<ShopifyCart>;
export const getCart = () => cartOf(appStorageApi().getState());
export const getCurrentCart = getCart;

/** The cart in its older shape; without one, the stored cart. */
export function shopifyCartToLegacyCart(cart?: CartLike | null): LegacyCart {
  try {
    return toLegacyCart(cart ?? getCart() ?? {});
  } catch (error) {
    logError('Error in shopifyCartToLegacyCart', error);
    return cart as LegacyCart;
  }
}

/** What an app storage holds as the older checkout: the cart in that shape, or what an earlier version has left. */
export const checkoutOf = ({ checkout }: UnknownRecord) => checkout as Stored<Partial<LegacyCart>>;
export const getCheckout = () => checkoutOf(appStorageApi().getState());

export const saveCart = (cart: Stored<ShopifyCart>): void =>
  store({ shopifyCart: cart, checkout: shopifyCartToLegacyCart(cart ?? {}) });

export const clearCart = (): void => store({ shopifyCart: null, checkout: null });

/** The language and the country that carts are kept in. */
export const getLanguage = () => requestLanguage().toUpperCase() as LanguageCode;
export const getCountry = () => (appStorageApi().getState().country || undefined) as CountryCode | undefined;

/** Today's page of the bag, and an older one. */
const cartPages = ['cartPageCheckout', 'cartPageV2'];

/** Shows the shopper's cart on the cart pages that have been open. An answer about an earlier cart stays hidden. */
export function updateCartPageState(cart?: Pick<CartLike, 'id' | 'lines'> | null): void {
  const stored = getCart();
  // A cart is stored no longer once it is empty.
  const isShoppers = stored ? cart?.id === stored.id : cart?.lines?.nodes.length === 0;
  if (!cart?.id || !isShoppers) return;
  for (const pageId of cartPages) setBlockData({ pageId, blockData: cart });
}
