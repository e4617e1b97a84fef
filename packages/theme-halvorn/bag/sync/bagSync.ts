import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { isRecent } from '@plovista/platform/isRecent';
import { within } from '@plovista/platform/within';
import { isCheckoutNoted } from '@plovista/shopify/data/cart/past/soldCarts';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { mayFindOut } from './findingOut';
import { leaveBag } from './leftBags';
import { settleBag, settleByOrders } from './settleBag';

/**
 * The bag follows its customer from phone to phone: the id of the phone's cart is kept with the customer, and each phone
 * takes over the cart that is kept there. Nobody waits for any of it, but a checkout and a logout. One comparison runs after
 * another, and whatever comes up while one waits for its turn is settled by that one.
 */
let last: Promise<void> = Promise.resolve();
let next: { restores: boolean; done: Promise<void> } | undefined;

/** Whether the bag stands in its customer's record as it is, or can't for now. */
let isSettled = false;
let isApart = false;

/**
 * Milliseconds until a bag that was just saved, or could not be, is compared again: another phone may have saved its own at
 * the same moment. After the last one, the next occasion does that.
 */
const pauses = [2000, 10_000, 60_000];
let later: ReturnType<typeof setTimeout> | undefined;

/** Nobody is there any more whose bag it is. */
export const settleNoMore = () => clearTimeout(later);

function settleLater(restores: boolean, attempt: number): void {
  const pause = pauses[attempt];
  if (!pause || !getUser()?.id) return;
  clearTimeout(later);
  later = setTimeout(() => {
    const cart = getCart();
    // What a checkout may be selling just now stays as it is. The bag's page asks again.
    if (!cart || !isCheckoutNoted(cart)) void settleInTurn(restores, attempt + 1);
  }, pause);
}

function settleInTurn(restores: boolean, attempt = 0): Promise<void> {
  isSettled = false;
  if (next) {
    next.restores ||= restores;
    return next.done;
  }
  const turn = {
    restores,
    done: last.then(async () => {
      next = undefined;
      try {
        const meeting = await settleBag(turn.restores);
        isSettled = next === undefined;
        isApart = meeting === 'apart';
        if (meeting === 'alone') settleLater(false, attempt);
      } catch (error) {
        logError('updateCartMetafield error', error);
        settleLater(turn.restores, attempt);
      }
    }),
  };
  next = turn;
  last = turn.done;
  return turn.done;
}

/** After each change of the bag. */
export const saveCartIdToCustomer = () => settleInTurn(false);

/** After a login, and when the customer comes to the home page or to the bag. */
export const restoreSavedCart = () => settleInTurn(true);

/**
 * Milliseconds that a checkout waits for the orders. It may have waited eight seconds for the saved cart by then, and stays
 * closed after twelve.
 */
const ordersPatience = 2500;

/** Another phone may have bought the bag, and the last comparison have failed just before the tap on the checkout. */
export async function settleBeforeCheckout(): Promise<void> {
  if (mayFindOut()) await restoreSavedCart();
  await within(ordersPatience, settleByOrders()).catch((error) =>
    logError('Nobody knows what was sold', error),
  );
}

/** Milliseconds that a logout waits for the bag, and between two tries. */
const patience = 5000;
const pause = 500;

/**
 * A logout takes the bag off the phone. One that is not saved with its customer would be lost, also if it was until the web
 * store or another phone has saved another one, or the shop has forgotten it. What can't be saved waits here for its customer.
 */
export async function saveBeforeLogout(): Promise<void> {
  // Once a login has run out, nothing can be saved, and nobody knows whether all was.
  if (!getUser()?.id) {
    leaveBag();
    return;
  }
  const begun = Date.now();
  do {
    await within(Math.min(patience, begun + patience - Date.now()), restoreSavedCart());
    if (!isSettled) await new Promise((resolve) => setTimeout(resolve, pause));
  } while (!isSettled && getUser()?.id && isRecent(begun, patience));
  if (isApart || !isSettled) leaveBag();
}
