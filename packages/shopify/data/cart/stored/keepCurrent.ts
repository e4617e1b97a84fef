import { onSecondChance } from '@plovista/core/services/secondChance';
import { readCartAhead } from '../change/changeInTurn';
import { isCheckoutOpen } from '../past/openCheckout';
import { getCart } from './storedCart';

/** Milliseconds. A bag that was known for longer may cost something else by now, be sold out or gone. */
const readAgainAfter = 5 * 60_000;

/** The same for one that is to be paid: stock and prices count then. */
const readToPayAfter = 5000;

/**
 * For a bag that is to be paid. While nothing but the reading of it fails, it is sold as it was known a moment ago: the
 * checkout has its own look at stock and prices.
 */
export const readCartToPay = () => readCartAhead(readToPayAfter, readAgainAfter);

/**
 * Has the bag read when the shopper comes back to the app, or the phone is online again, if it has not been for long. An
 * open page of the bag follows.
 */
export function keepCartCurrent(): void {
  onSecondChance(() => {
    if (!isCheckoutOpen(getCart()?.id)) void readCartAhead(readAgainAfter);
  });
}
