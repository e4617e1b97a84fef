import { handleAction } from '@plovista/app/actions/handleAction';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import type { CartResult } from '../../data/cart/cartAnswers';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import { watchWish } from '../../data/cart/watchWish';
import type { ShopifyCart } from '../../data/client/documents/types';
import { messageAction } from '../showMessage';
import { leavesLines, loadForRules } from './bagRules';
import type { CartChangeRequest } from './cartChangeRequest';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange } from './sendChange';

/** What a bag has earned may earn more, and what is sold out is wanted again and again. */
const maxPasses = 4;

const wishes = ['lineItemsToAdd', 'lineItemsToUpdate', 'lineItemsToRemove', 'cartCustomAttributes'] as const;

const contentOf = (bag?: Partial<Pick<ShopifyCart, 'attributes' | 'lines'>> | null) => [
  bag?.attributes,
  bag?.lines?.nodes.map((line) => [line.id, line.quantity, line.merchandise.id, line.attributes]),
];

interface Upkeep {
  /** The bag as the last answer had it. */
  cart?: ShopifyCart | null;
  isWanted?: () => boolean;
  /** Has cart functions say what they want, too. */
  deps?: Partial<ActionDeps>;
  passes?: number;
}

/**
 * Makes of the bag what its rules want of it as it stands: gifts and rewards come and go, and what is above a limit is set
 * back, which the shopper is told. Gives the bag with it, if anything was made; `errors` is what was taken back.
 */
export async function keepBag({
  cart = getCart(),
  isWanted = watchWish(),
  deps,
  passes = maxPasses,
}: Upkeep = {}): Promise<CartResult | undefined> {
  const currentCart = shopifyCartToLegacyCart(cart);
  const offered: CartChangeRequest = { currentCart, lineItemsToAdd: [], lineItemsToUpdate: [] };
  const wanted = deps
    ? pick(await runCartFunctions('manage-cart-after-response', offered, deps), wishes)
    : {};
  await loadForRules();

  const { before, settled, result } = await sendChange(wanted, wanted, isWanted);
  if (!result) return undefined;
  reportChange(result, before, { cart: shopifyCartToLegacyCart(result.cart) });
  if (result.errors) logError('[Shopify] What the bag was to have was refused - ', result.errors);
  if (!result.cart?.id) return undefined;
  // Nobody is told of what cart functions may not add.
  const messages = leavesLines(wanted) ? settled.messages : undefined;
  for (const { message } of messages ?? []) void handleAction(messageAction(message));

  const isEnd = passes === 1 || isEqual(contentOf(before), contentOf(result.cart));
  const later = isEnd ? undefined : await keepBag({ cart: result.cart, isWanted, deps, passes: passes - 1 });
  if (deps) await runCartFunctions('cart-after-response', { ...settled, currentCart }, deps);
  return { ...result, ...later, errors: messages ?? later?.errors };
}
