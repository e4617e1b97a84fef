import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { Attribute } from '@shopify/hydrogen-react/storefront-api-types';
import dayjs from 'dayjs';
import isEmpty from 'lodash/isEmpty';
import mapValues from 'lodash/mapValues';
import omit from 'lodash/omit';
import type { ShopifyCart, ShopifyCartLine } from '../../client/documents/types';
import { query } from '../../client/operation';
import { runTanstackQueryMutation } from '../../client/requests';
import { leaves } from '../../fields/common';
import { variable } from '../../fields/fieldTree';
import { getCart } from '../stored/storedCart';
import {
  closeHistory,
  countPieces,
  findCommonPieces,
  historyOf,
  isMarked,
  markOf,
  nameOfLine,
  type PastCart,
  type Pieces,
  pastOf,
  readOrder,
  soldHistory,
  toPast,
} from './cartHistory';
import { noteCheckoutOpen } from './openCheckout';
import { getPaidCarts, historyOfPaid, notePaid } from './paidCarts';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The cart whose checkout was opened last on this phone. */
    checkedOutId?: string;
    /** What the next carts tell of it, should it be paid. */
    checkedOutHistory?: PastCart[] | null;
  }
}

/** Call it as the checkout of a cart opens. Its thank-you page may never be seen. */
export function noteCheckout({ id }: Pick<ShopifyCart, 'id'>): void {
  noteCheckoutOpen(id);
  const cart = getCart();
  appStorageApi().setState({
    checkedOutId: id,
    checkedOutHistory: cart?.id === id ? soldHistory(cart) : null,
  });
}

export const isCheckoutNoted = ({ id }: ShopifyCart): boolean =>
  appStorageApi().getState().checkedOutId === id;

/**
 * Call it when the shop thanks for the order of a bag. Tells whether that was the one on the phone. Another one may have come
 * while the checkout was open, or since, when a thank-you page shows again.
 */
export function noteBagPaid(): boolean {
  const { checkedOutId: id, checkedOutHistory: history } = appStorageApi().getState();
  const bag = getCart();
  if (bag?.id === id && bag) notePaid({ id: bag.id, history: soldHistory(bag) });
  else if (id && history && !historyOfPaid(id)) notePaid({ id, history });
  return !history || bag?.id === id;
}

/** Whether a cart has not changed for days. The shop may have dropped it by now. */
export const isOld = ({ updatedAt }: ShopifyCart): boolean => dayjs().diff(updatedAt, 'day') >= 8;

interface SoldLine {
  quantity: number;
  variant?: { id: string; product: { id: string } } | null;
  customAttributes: Attribute[];
}

interface Orders {
  customer?: {
    orders: {
      nodes: { processedAt: string; customAttributes: Attribute[]; lineItems: { nodes: SoldLine[] } }[];
    };
  } | null;
}

/** What is known of a cart that was sold. */
interface SoldCart {
  mark?: string;
  past: PastCart[];
  /** The cart may have been changed since. */
  soldAt: string;
  pieces: PastCart['pieces'];
}

/** Milliseconds. A checkout may be waiting. */
const patience = 10_000;

/** What the customer's orders tell of the carts that they were made of. */
async function readSoldCarts(accessToken = ''): Promise<SoldCart[]> {
  const { query: document, variables } = query({
    name: 'SoldCarts',
    fields: {
      customer: {
        __args: { customerAccessToken: variable('String!', accessToken) },
        orders: {
          __args: { first: 50, reverse: true },
          nodes: {
            processedAt: true,
            customAttributes: leaves('key', 'value'),
            lineItems: {
              __args: { first: 20 },
              nodes: {
                quantity: true,
                variant: { id: true, product: leaves('id') },
                customAttributes: leaves('key', 'value'),
              },
            },
          },
        },
      },
    },
  });
  const answer = await runTanstackQueryMutation<Orders>(document, variables, ['SoldCarts'], patience);
  if (!answer?.customer) throw new Error('The orders could not be read');
  return answer.customer.orders.nodes.map(({ processedAt, customAttributes, lineItems }) => ({
    ...readOrder(customAttributes),
    soldAt: processedAt,
    // What the shop has given up since has no variant.
    pieces: countPieces(
      lineItems.nodes.flatMap(({ variant, quantity, customAttributes: attributes }) =>
        variant ? { merchandise: variant, quantity, attributes } : [],
      ),
    ),
  }));
}

/** What was paid on this phone is sold, whatever the orders say yet. */
const soldHere = (): SoldCart[] =>
  getPaidCarts().flatMap(({ history: [cart, ...past] }) =>
    cart ? { mark: cart.mark, past, soldAt: cart.updatedAt, pieces: cart.pieces } : [],
  );

/**
 * A cart's lines without what was sold of them, and the carts that it comes from without what that has settled. The cart itself
 * is one of these when another one was sold that had taken it over.
 */
interface Rest {
  lines: ShopifyCartLine[];
  past: PastCart[];
  /** Whether the cart itself was sold. Should the shop still have it, its checkout is over all the same. */
  isSold?: boolean;
}

/**
 * What is still wanted of a cart that the shop no longer knows. Nothing, if it was sold: an order takes all of its cart, and
 * what it lacks was taken out before. If it was only forgotten, another phone may have made it again and bought that one.
 * Fails while the customer's orders can't be read.
 */
export async function findUnsold(cart: ShopifyCart): Promise<Rest> {
  // Until a cart is old, the shop loses it only by selling it. Without a login there are no orders to look at.
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  const isFormerCustomers = !isLoggedIn() && Boolean(formerCustomerId) && !isBagNew;
  const rest = await withoutSold(cart, true);
  const isProbablySold = (isCheckoutNoted(cart) || isFormerCustomers) && !isOld(cart);
  return isProbablySold && !rest.isSold ? { lines: [], past: pastOf(cart) } : rest;
}

/** What is left of lines once so many pieces have gone. Further ones of the same were put in since. */
function takeOut(lines: ShopifyCartLine[], pieces: Pieces): ShopifyCartLine[] {
  const left = { ...pieces };
  return lines.flatMap((line) => {
    const name = nameOfLine(line);
    const taken = Math.min(line.quantity, left[name] ?? 0);
    if (taken === 0) return line;
    left[name] = (left[name] ?? 0) - taken;
    return taken < line.quantity ? { ...line, quantity: line.quantity - taken } : [];
  });
}

/** Several orders may tell of the same pieces, so the one with most of a garment counts. */
function joinSales(sales: Pieces[]): Pieces {
  const most: Pieces = {};
  for (const [name, count] of sales.flatMap(Object.entries<number>))
    most[name] = Math.max(most[name] ?? 0, count);
  return most;
}

/**
 * An order takes all of its cart, as that was then. What has come into one that the shop kept is new, also within the second
 * of the sale: the shop's clock counts no less.
 */
function piecesSold({ updatedAt, pieces }: PastCart, sale: SoldCart, isLost: boolean): Pieces {
  const age = Date.parse(sale.soldAt) - Date.parse(updatedAt);
  if (isLost ? age >= 0 : age > 0) return pieces;
  return mapValues(pieces, (count, name) => Math.min(count, sale.pieces[name] ?? 0));
}

/**
 * What no order has taken of a cart, also not by way of one that it has taken over, or that has taken it over. What a past
 * cart has lost to an order is forgotten with that: the shopper may want the same again.
 */
export async function withoutSold(cart: ShopifyCart, isLost = false): Promise<Rest> {
  const orders = isLoggedIn() ? await readSoldCarts(getUser()?.accessToken) : [];
  const sold = [...soldHere(), ...orders].map(({ past, ...order }) => ({
    ...order,
    // A cart that goes on after a sold one has taken over what had come into that since.
    past: past.map((one) => omit(one, 'isSold')),
  }));
  const history = historyOf(cart);
  const isSettled = ({ mark }: PastCart) =>
    sold.some((order) => order.mark === mark || order.past.some((past) => past.mark === mark));
  const findSoldPieces = (order: SoldCart) => {
    const { mark, past } = order;
    const own = history.find((one) => one.mark === mark);
    if (own) return own.isSold ? {} : piecesSold(own, order, isLost);
    const shared = history.find((one) => past.some((other) => other.mark === one.mark));
    // What came from a settled one has left already.
    return isEmpty(shared?.pieces) || shared?.isSold ? {} : findCommonPieces(history, past);
  };
  const left = takeOut(cart.lines.nodes, joinSales(sold.map(findSoldPieces)));
  if (sold.some(({ mark }) => mark === markOf(cart)))
    return { lines: left, past: soldHistory(cart), isSold: true };
  // The web store, and earlier versions of the app, sell a cart without a mark. Its lines tell, once it is gone.
  const unmarked =
    isLost && !isMarked(cart)
      ? sold.filter((order) => !order.mark && Date.parse(order.soldAt) >= Date.parse(cart.updatedAt))
      : [];
  return {
    lines: left.filter((line) => !unmarked.some(({ pieces }) => pieces[nameOfLine(line)])),
    past: [
      ...(isSettled(toPast(cart)) ? [closeHistory(cart)] : []),
      ...pastOf(cart).map((past) => (isSettled(past) && !past.isSold ? { ...past, pieces: {} } : past)),
    ],
  };
}
