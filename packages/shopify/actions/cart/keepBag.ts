import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import type { CartResult } from '../../data/cart/change/cartAnswers';
import { watchWish } from '../../data/cart/change/watchWish';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { loadForRules } from './bagRules';
import type { CartChangeRequest } from './cartChangeRequest';
import { runCartFunctions } from './runCartFunctions';
import { type Earlier, isIdle, reportChange, sendChange } from './sendChange';

/** What a bag has earned may earn more. */
const maxPasses = 4;

const wishes = ['lineItemsToAdd', 'lineItemsToUpdate', 'lineItemsToRemove', 'cartCustomAttributes'] as const;

const contentOf = (bag?: Partial<Pick<ShopifyCart, 'attributes' | 'lines'>> | null) => [
  bag?.attributes,
  bag?.lines?.nodes.map((line) => [line.id, line.quantity, line.merchandise.id, line.attributes]),
];

interface Upkeep extends Earlier {
  /** The bag as the last answer had it. */
  cart?: ShopifyCart | null;
  isWanted?: () => boolean;
  /** Has cart functions say what they want, too. */
  deps?: Partial<ActionDeps>;
  passes?: number;
}

/**
 * Makes of the bag what its rules want of it as it stands: gifts and rewards come and go, and what is above a limit is set
 * back, which the shopper is told. Gives the bag with it, if anything was made; `errors` is what was taken back of `cause`.
 */
export async function keepBag({
  cart: answered,
  isWanted = watchWish(),
  deps,
  passes = maxPasses,
  refused = [],
  cause,
}: Upkeep = {}): Promise<CartResult | undefined> {
  const currentCart = shopifyCartToLegacyCart(answered ?? getCart());
  const offered: CartChangeRequest = { currentCart, lineItemsToAdd: [], lineItemsToUpdate: [] };
  const wanted = deps
    ? pick(await runCartFunctions('manage-cart-after-response', offered, deps), wishes)
    : {};
  await loadForRules();
  // Lines may still follow what was added, which the shopper need not wait for.
  if (answered && isIdle(wanted, answered, refused)) return undefined;

  const { before, settled, setBack, result } = await sendChange(wanted, wanted, isWanted, { refused, cause });
  if (!result) return undefined;
  const { cart: kept, errors } = result;
  reportChange(result, before, { cart: shopifyCartToLegacyCart(kept) });
  if (errors) logError('[Shopify] What the bag was to have was refused - ', errors);
  // Without an answer, the bag is left as it is. The shop has one of null for a change of which it made nothing.
  if (kept === undefined) return undefined;

  const isSame = !kept || isEqual(contentOf(before), contentOf(kept));
  const missing = isSame ? (settled.lineItemsToAdd ?? []).map(({ variantId }) => variantId) : [];
  const isEnd = passes === 1 || (isSame && missing.length === 0);
  const next = { cart: kept, isWanted, deps, passes: passes - 1, refused: [...refused, ...missing], cause };
  const later = isEnd ? undefined : await keepBag(next);
  if (!kept) return later;
  if (deps) await runCartFunctions('cart-after-response', { ...settled, currentCart }, deps);
  return { ...result, ...later, errors: setBack ?? later?.errors };
}
