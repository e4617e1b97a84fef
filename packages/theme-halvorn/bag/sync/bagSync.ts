import { logError } from '@plovista/core/log/developerLog';
import { type Occasion, settleBag } from './settleBag';

/**
 * The bag follows its customer from phone to phone: the id of the phone's cart is kept with the customer, and each phone
 * takes over the cart that is kept there. Nobody waits for any of it. One comparison runs after another, and whatever
 * comes up while one waits for its turn is settled by that one.
 */
let last: Promise<void> = Promise.resolve();
let next: (Occasion & { done?: Promise<void> }) | undefined;

function settleInTurn(occasion: Occasion): Promise<void> {
  if (next?.done) {
    Object.assign(next, occasion);
    return next.done;
  }
  const waiting: typeof next = { ...occasion };
  next = waiting;
  waiting.done = last.then(async () => {
    next = undefined;
    try {
      await settleBag(waiting);
    } catch (error) {
      logError('updateCartMetafield error', error);
    }
  });
  last = waiting.done;
  return last;
}

/** After each change of the bag. */
export const saveCartIdToCustomer = () => settleInTurn({ hasChanged: true });

/** When the customer comes to the home page. */
export const restoreSavedCart = () => settleInTurn({ restores: true });

/** After a login. A guest's bag goes along. */
export const restoreCartAtLogin = () => settleInTurn({ restores: true, hasChanged: true });
