import { type AppStorage, appStorageApi } from '@plovista/core/state/appStorage';
import type { ShopifyCart } from '../../client/documents/types';
import { validateAndSaveCart } from './cartAnswers';
import { cartRequests } from './cartRequests';

/** The shop takes a code in any case, and gives it back as it was typed in one place and as it is in another. */
export const isSameCode = (one: string | null | undefined, other: string): boolean =>
  one?.toLowerCase() === other.toLowerCase();

/** Whether one of the codes does something for the cart. The shop keeps those that do not, too. */
export const isOneApplied = ({ discountCodes }: ShopifyCart, codes: string[]): boolean =>
  discountCodes.some(({ applicable, code }) => applicable && codes.some((own) => isSameCode(code, own)));

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** What a cart had before codes that the shop has not judged yet. The answer may get lost, and the app may end. */
    replacedCodes?: { cartId: string; codes: string[] } | null;
  }
}

const replacedCodes = ({ id }: ShopifyCart): string[] | undefined => {
  const { replacedCodes: replaced } = appStorageApi().getState();
  return replaced?.cartId === id ? replaced.codes : undefined;
};

const keep = (replaced: AppStorage['replacedCodes']) =>
  appStorageApi().getState().setkeyValue('replacedCodes', replaced);

const codesIn = ({ discountCodes }: ShopifyCart) => discountCodes.map(({ code }) => code);

/** Whether codes that are of no use may have cost a cart its own. */
export const mayLackCodes = (cart: ShopifyCart): boolean => replacedCodes(cart) !== undefined;

/** The codes that a cart is to have. */
export const codesOf = (cart: ShopifyCart): string[] => replacedCodes(cart) ?? codesIn(cart);

/** For new codes: they take the place of a cart's own before the shop has judged them. */
export const keepCodes = (cart: ShopifyCart): void => keep({ cartId: cart.id, codes: codesOf(cart) });

export const forgetCodes = (): void => keep(null);

/**
 * Puts back the codes that were kept for a cart, unless one of those in their place is of use. Fails when the shop doesn't
 * answer, and keeps them on.
 */
export async function restoreCodes(cart: ShopifyCart): Promise<ShopifyCart> {
  const discountCodes = replacedCodes(cart);
  if (!discountCodes) return cart;
  const isReplaced = discountCodes.join() !== codesIn(cart).join();
  const isOfUse = cart.discountCodes.some(({ applicable }) => applicable);
  const isLost = discountCodes.length > 0 && isReplaced && !isOfUse;
  const answer = isLost ? await cartRequests.updateDiscountCodes({ cartId: cart.id, discountCodes }) : null;
  const checked = await validateAndSaveCart(answer, false, cart.id);
  // A cart that the shop has lost is made again with them.
  if (checked?.isCartValid !== false) forgetCodes();
  return checked?.cart?.cart ?? cart;
}
