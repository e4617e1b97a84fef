import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import { type AppStorage, appStorageApi } from '@plovista/core/state/appStorage';
import { setBlockData } from '@plovista/core/state/pageState';
import type * as Api from '@shopify/hydrogen-react/storefront-api-types';
import { LanguageCode } from '../../client/documents/enumerations';
import type { ShopifyCart } from '../../client/documents/types';
import { requestLanguage } from '../../client/storefrontAccess';
import { type PastCart, pastOf, soundPasts, toPast } from '../past/cartHistory';
import { historyOfPaid } from '../past/paidCarts';
import { type CartLike, type LegacyCart, toLegacyCart } from '../shown/legacyCart';
import { findCutVariants, getCutVariants } from './cutPieces';

type Stored<T> = T | null | undefined;

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    shopifyCart?: ShopifyCart | null;
    /** The one before, which the shopper has emptied or paid, and its past. */
    formerCarts?: PastCart[] | null;
    /** A cart that the shop has lost, as earlier versions left it. `cartAtStart` makes it the shopper's again. */
    shopifyCartRestore?: Partial<ShopifyCart> | null;
    /** The cart in its older shape, or what an earlier version has left. */
    checkout?: Partial<LegacyCart> | null;
    /** What a social login has made of the cart that it took over. */
    cart?: {
      id?: string;
      lines?: { edges?: { node: { quantity: number; merchandise: { id: string } } }[] };
    } | null;
  }
}

const store = (values: Partial<AppStorage>) =>
  appStorageApi()
    .getState()
    .setState((draft) => void Object.assign(draft, values));

/** The shopper's cart, in what an app storage holds; nothing until there is one. */
export const cartOf = ({ shopifyCart }: Pick<AppStorage, 'shopifyCart'>) => shopifyCart;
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

export const checkoutOf = ({ checkout }: Pick<AppStorage, 'checkout'>) => checkout;
export const getCheckout = () => checkoutOf(appStorageApi().getState());

export const saveCart = (cart: Stored<ShopifyCart>): void =>
  store({
    shopifyCart: cart,
    checkout: shopifyCartToLegacyCart(cart ?? {}),
    cutVariants: findCutVariants(getCart(), cart, getCutVariants()),
  });

/**
 * Empties the shopper's cart. A customer's next one tells in whose place it stands, or other phones would bring the lines
 * back that they still show.
 */
export function clearCart(): void {
  const cart = getCart();
  const isShared = cart?.id && isLoggedIn();
  const formerCarts = isShared
    ? (historyOfPaid(cart.id) ?? [toPast(cart, []), ...pastOf(cart)])
    : getFormerCarts();
  store({ shopifyCart: null, checkout: null, formerCarts });
}

export const getFormerCarts = () => soundPasts(appStorageApi().getState().formerCarts);

/**
 * The language that carts are kept in: of those that the API knows the nearest one, such as "EN" for "en-GB". With none, the
 * shop takes its own, while it would refuse the cart for one that it doesn't know.
 */
export function getLanguage(): Api.LanguageCode | undefined {
  const [language = '', ...parts] = requestLanguage().toUpperCase().split(/[-_]/);
  const known = Object.values(LanguageCode);
  return (
    known.find((code) => code === `${language}_${parts.at(-1)}`) ?? known.find((code) => code === language)
  );
}

/** The country that they are kept in. */
export const getCountry = () =>
  (appStorageApi().getState().country || undefined) as Api.CountryCode | undefined;

/** Today's page of the bag, and an older one. */
const cartPages = ['cartPageCheckout', 'cartPageV2'];

/**
 * Shows the shopper's cart on the cart pages that have been open, and none where none is stored: another phone may have
 * bought it. An answer about an earlier cart stays hidden.
 */
export function updateCartPageState(cart?: Pick<CartLike, 'id' | 'lines'> | null): void {
  const stored = getCart();
  if (stored && cart?.id !== stored.id) return;
  // A cart is stored no longer once it is empty.
  const isShoppers = stored || cart?.lines?.nodes.length === 0;
  for (const pageId of cartPages) setBlockData({ pageId, blockData: isShoppers ? cart : null });
}
