import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type {
  AttributeInput,
  CartBuyerIdentityInput,
  CartDeliveryAddressInput,
  CartInput,
  CartLineInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { CartMutationAnswer, ShopifyCart } from '../client/documents/types';
import { type CartResult, failure, joinSteps, placeOf, validateAndSaveCart } from './cartAnswers';
import { buildAttributes, type StoredCartChange, toNewLine, withoutRefusedExtras } from './cartChange';
import { handleCartErrors } from './cartErrors';
import { cartRequests } from './cartRequests';
import { shouldAssociateAddressToCart } from './cartSettings';
import { toCartAddress } from './deliveryAddress';
import { editRestoreCopy, readRestoreCopy } from './restoreCopy';
import { clearRestoreCart, getCart, getCountry, getLanguage, saveCart } from './storedCart';

/** The customer as the app storage holds them. */
interface Customer {
  accessToken?: string;
  email?: string;
  defaultAddress?: CartDeliveryAddressInput;
}

const getCustomer = () => (getUser() ?? {}) as Customer;

/** The shopper, as a new cart learns of them. */
export function getBuyer(): CartBuyerIdentityInput {
  const { accessToken, email } = getCustomer();
  return { customerAccessToken: accessToken, email: email || undefined, countryCode: getCountry() };
}

/** To a plain list the copy adds the keys that it lacks. A function has seen the copy's, and its list is complete. */
function mergeAttributes(change: StoredCartChange, restored: AttributeInput[]): AttributeInput[] {
  const given = buildAttributes(change, restored);
  if (!Array.isArray(change.cartCustomAttributes)) return given;
  return [...given, ...restored.filter(({ key }) => !given.some((own) => own.key === key))];
}

const sum = (quantities: number[]) => quantities.reduce((total, quantity) => total + quantity, 0);

/**
 * The answer without the stock warnings that only restored lines have caused: they are none of this change. Warnings
 * name no variant, so the cart tells whether it has less of something than was added.
 */
function withOwnWarnings(
  answer: CartMutationAnswer,
  cart: ShopifyCart,
  asked: CartLineInput[],
  additions: CartLineInput[],
): CartMutationAnswer {
  const isShort = additions.some(({ merchandiseId }) => {
    const wanted = asked.filter((line) => line.merchandiseId === merchandiseId);
    const given = cart.lines.nodes.filter((line) => line.merchandise.id === merchandiseId);
    return sum(given.map(({ quantity }) => quantity)) < sum(wanted.map(({ quantity }) => quantity ?? 1));
  });
  return isShort || !answer.cartCreate ? answer : { cartCreate: { ...answer.cartCreate, warnings: [] } };
}

/** The cart is there already, so what fails now costs only itself. */
async function attempt(
  request: () => Promise<CartMutationAnswer | null>,
): Promise<CartMutationAnswer | null> {
  try {
    return await request();
  } catch (error) {
    logError('[Shopify] Error completing a new cart - ', error);
    return null;
  }
}

async function addDefaultAddress(cartId: string): Promise<void> {
  const { defaultAddress } = getCustomer();
  if (!shouldAssociateAddressToCart() || !defaultAddress?.address1) return;
  const answer = await attempt(() =>
    cartRequests.addAddresses({ cartId, addresses: [toCartAddress(defaultAddress)] }),
  );
  const userErrors = answer?.cartDeliveryAddressesAdd?.userErrors;
  if (userErrors?.length) logError('[Shopify] The new cart has no address - ', userErrors);
}

/**
 * Makes a new cart of a change and of what the restore copy still holds; none when that is nothing. A function as the
 * result is what only the caller waits for. Once `isWanted` says no, the new cart is left behind.
 */
export async function createCart(
  change: StoredCartChange,
  isWanted: () => boolean,
): Promise<CartResult | (() => Promise<CartResult>) | undefined> {
  const restored = readRestoreCopy(change);
  const additions = (change.lineItemsToAdd ?? []).map(toNewLine);
  const lines = [...additions, ...restored.lines.map(({ input }) => input)];
  const input: CartInput = {
    buyerIdentity: getBuyer(),
    lines,
    note: change.cartNoteToUpdate || undefined,
    discountCodes: change.applyDiscountCode ? [change.applyDiscountCode] : undefined,
    attributes: mergeAttributes(change, restored.attributes),
  };
  if (![lines, input.attributes, input.discountCodes, input.note].some((part) => part?.length))
    return undefined;

  const answer = await cartRequests.create({ input, country: getCountry(), language: getLanguage() });
  const created = joinSteps(answer);
  if (!answer || !created) return failure();

  const { cart, userErrors } = created;
  if (!cart) {
    const lineItemsToAdd = withoutRefusedExtras(change.lineItemsToAdd, userErrors);
    if (lineItemsToAdd) return createCart({ ...change, lineItemsToAdd }, isWanted);
    const unsellable = userErrors.flatMap(
      (error) => restored.lines[placeOf(error) - additions.length]?.id ?? [],
    );
    if (unsellable.length > 0) {
      editRestoreCopy({ lineItemsToRemove: unsellable });
      return createCart(change, isWanted);
    }
    return async () => (await handleCartErrors(userErrors)) ?? failure();
  }

  // Customers who have logged out meanwhile took their bag along. It must not meet whoever comes next.
  if (!isWanted()) return failure();

  saveCart(cart);
  clearRestoreCart();
  await addDefaultAddress(cart.id);
  if (getCart()?.id !== cart.id) return failure();
  // Read anew: a guest may have logged in since, and the login has found no cart to tell of it.
  const identified = await attempt(() =>
    cartRequests.updateBuyer({ cartId: cart.id, buyerIdentity: getBuyer() }),
  );
  await validateAndSaveCart(identified, false, cart.id);
  return joinSteps({ ...withOwnWarnings(answer, cart, lines, additions), ...identified }) ?? failure();
}
