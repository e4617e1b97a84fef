import { logError } from '@plovista/core/log/developerLog';
import mapValues from 'lodash/mapValues';
import type {
  CartMutationAnswer,
  CartPayload,
  CartStep,
  ShopifyCart,
  ShopifyCartLine,
} from '../../client/documents/types';
import type { CartManageVariables } from '../../client/documents/variables';
import { somethingWentWrong } from '../../format/failureText';
import { soundCart } from '../stored/soundCart';
import { clearCart, getCart, saveCart } from '../stored/storedCart';

/** What the shop has to say against a change, and the step of the change that it says it of. */
export interface CartUserError {
  code?: string | null;
  /** The path of the input that it is about. */
  field?: string[] | null;
  message: string;
  step?: CartStep;
}

/** The place of a line in the request, from the path of an error about it: "input", "lines", "3", "merchandiseId". */
export const placeOf = ({ field }: CartUserError): number => Number(field?.[field.indexOf('lines') + 1]);

/** The steps of an answer as one. */
export interface CartUpdate {
  /** The cart with every change that was made; null when none was. */
  cart: ShopifyCart | null;
  userErrors: CartUserError[];
}

/** What became of a change of the cart. `errors` says that it was not made. */
export type CartResult = Partial<CartUpdate> & { errors?: { message: string }[] };

export const failure = (message = somethingWentWrong): CartResult => ({ errors: [{ message }] });

/** In the order in which the API makes them. */
const steps: CartStep[] = [
  'cartCreate',
  'cartBuyerIdentityUpdate',
  'cartLinesAdd',
  'cartDiscountCodesUpdate',
  'cartLinesRemove',
  'cartLinesUpdate',
  'cartAttributesUpdate',
  'cartNoteUpdate',
  'cartGiftCardCodesUpdate',
  'cartGiftCardCodesRemove',
];

const stockWarnings = ['MERCHANDISE_NOT_ENOUGH_STOCK', 'MERCHANDISE_OUT_OF_STOCK'];

/** The shop names what it does not know by an id, which tells a shopper nothing. */
const inWords = (error: CartUserError): CartUserError =>
  error.code === 'INVALID' && error.field?.includes('merchandiseId')
    ? { ...error, message: 'This product is no longer available' }
    : error;

/** To the shopper, stock that ran out is a refusal like any other. */
function errorsOf({ userErrors, warnings = [] }: CartPayload, step: CartStep): CartUserError[] {
  const shortages = warnings.filter(({ code }) => stockWarnings.includes(code));
  return [...userErrors.map(inWords), ...shortages].map((error) => ({ ...error, step }));
}

/**
 * An answer without what the shop has to say of other lines than those that each step was about: it also warns of what has
 * sold out in the cart before.
 */
export function withOwnWarnings(
  answer: CartMutationAnswer | null,
  { linesToAdd = [], linesToUpdate = [] }: Pick<CartManageVariables, 'linesToAdd' | 'linesToUpdate'>,
): CartMutationAnswer | null {
  const asked: Partial<Record<string, (line: ShopifyCartLine) => boolean>> = {
    cartLinesAdd: ({ merchandise }) =>
      linesToAdd.some(({ merchandiseId }) => merchandiseId === merchandise.id),
    cartLinesUpdate: (line) => linesToUpdate.some(({ id }) => id === line.id),
  };
  return (
    answer &&
    mapValues(answer, (payload: CartPayload | undefined, step) => {
      if (!payload?.warnings?.length) return payload;
      const cart = soundCart(payload.cart);
      const isOwn = ({ target }: { target: string }) => {
        const lines = cart?.lines.nodes.filter(({ id, merchandise }) =>
          [id, merchandise.id].includes(target),
        );
        // What could not be added has no line.
        return !lines?.length || lines.some((line) => asked[step]?.(line));
      };
      return { ...payload, cart, warnings: payload.warnings.filter(isOwn) };
    })
  );
}

export function joinSteps(answer: CartMutationAnswer | null): CartUpdate | undefined {
  const made = steps.flatMap((step) => {
    const payload = answer?.[step];
    return payload ? [{ cart: soundCart(payload.cart), userErrors: errorsOf(payload, step) }] : [];
  });
  if (made.length === 0) return undefined;
  return {
    // A refused step has no cart.
    cart: made.findLast(({ cart }) => cart)?.cart ?? null,
    userErrors: made.flatMap(({ userErrors }) => userErrors),
  };
}

/** Whether the shop says that it does not know the cart, or not any more. */
export const isCartRefused = ({ code, field }: CartUserError) =>
  code === 'INVALID' && field?.includes('cartId');

interface CheckedAnswer {
  /** Null when nothing of the answer was taken in. */
  cart?: CartUpdate | null;
  /** False when the shop does not accept the cart's id any more. */
  isCartValid: boolean;
}

/**
 * Stores the cart that a mutation answers, unless another cart, or none, stands in the place of the one that the mutation
 * was sent for. A cart that the shop refuses stays: what is in it goes into a new one.
 */
export async function validateAndSaveCart(
  answer: CartMutationAnswer | null | undefined,
  deleteWhenEmpty = false,
  sentFor = getCart()?.id,
): Promise<CheckedAnswer | null> {
  if (!answer) return null;
  try {
    const update = joinSteps(answer);
    const refusal = update?.userErrors.find(isCartRefused);
    if (refusal) {
      logError('[Shopify] validateAndSaveCart. Invalid Cart error. ', refusal);
      return { cart: null, isCartValid: false };
    }
    if (getCart()?.id !== sentFor) return { cart: null, isCartValid: true };

    const hasTakenOut = answer.cartLinesUpdate ?? answer.cartLinesRemove;
    if (update?.cart) saveCart(update.cart);
    if (deleteWhenEmpty && hasTakenOut && update?.cart?.lines.nodes.length === 0) clearCart();
    return { cart: update, isCartValid: true };
  } catch (error) {
    logError('[Shopify] Error validating and saving cart - ', error);
    return { cart: null, isCartValid: true };
  }
}
