import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import isEqual from 'lodash/isEqual';
import pick from 'lodash/pick';
import type { CartResult } from '../../data/cart/cartAnswers';
import { toAttributes } from '../../data/cart/cartChange';
import { asWhole } from '../../data/cart/cartQueue';
import type { LegacyCart } from '../../data/cart/legacyCart';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import { watchWish } from '../../data/cart/watchWish';
import type { ShopifyCart } from '../../data/client/documents/types';
import { attributeChanges, changeAttributes, platformAttributes } from './cartAttributes';
import type { CartChangeRequest } from './cartChangeRequest';
import { asksForMore } from './cartRules';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange, type UpdateResult } from './sendChange';

/** Cart functions may want more after each pass, and would without end when a gift is sold out. */
const maxPasses = 5;

const wishes = [
  'lineItemsToAdd',
  'lineItemsToUpdate',
  'lineItemsToRemove',
  'cartCustomAttributes',
  'rules',
] as const;

const contentOf = (cart: ShopifyCart | null | undefined) => [
  cart?.attributes,
  cart?.lines.nodes.map((line) => [line.id, line.quantity, line.merchandise.id, line.attributes]),
];

/**
 * Makes what cart functions want now that the bag is as it is. Gives the bag with it, if the shop went along. What they
 * have taken back of the shopper's change counts as refused.
 */
async function grantWishes(
  currentCart: LegacyCart,
  deps: Partial<ActionDeps>,
  isOwn: () => boolean,
  passes: number,
): Promise<CartResult | undefined> {
  const offered: CartChangeRequest = { currentCart, lineItemsToAdd: [], lineItemsToUpdate: [] };
  const answer = await runCartFunctions('manage-cart-after-response', offered, deps);
  const errors = answer.messages?.length ? answer.messages : undefined;
  const wanted = pick(answer, wishes);
  if (!asksForMore(wanted)) return undefined;
  const result = await makePass(wanted, deps, true, isOwn, passes + 1);
  if (!result) return undefined;
  if (result.errors) logError('[Shopify] A change that cart functions wanted was refused - ', result.errors);
  return result.cart?.id ? { ...result, errors } : undefined;
}

async function makePass(
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
  skipFunctions: boolean,
  isOwn = watchWish(),
  passes = 1,
): Promise<UpdateResult> {
  const stored = getCart();
  const changes = [...(request.cartCustomAttributes ?? []), ...platformAttributes()];
  const attributes = changeAttributes(toAttributes(stored?.attributes), changes);
  // Cart functions change lists in place.
  const proposed: CartChangeRequest = {
    ...cloneDeep({ ...request, cartCustomAttributes: attributes }),
    currentCart: shopifyCartToLegacyCart(stored),
  };
  const working = skipFunctions
    ? proposed
    : await runCartFunctions('manage-cart-before-update', proposed, deps);
  const allChanges = [...changes, ...attributeChanges(attributes, working.cartCustomAttributes)];

  const { before, result } = await sendChange(
    request,
    { ...working, cartNoteToUpdate: undefined },
    isOwn,
    (current) => changeAttributes(current, allChanges),
  );
  if (!result) return false;
  const { cart, errors } = result;
  const currentCart = shopifyCartToLegacyCart(cart);
  reportChange(result, before, { cart: currentCart });
  if (!cart?.id) return result;

  const isEnd = passes === maxPasses || (passes > 1 && isEqual(contentOf(before), contentOf(cart)));
  const later = isEnd ? undefined : await grantWishes(currentCart, deps, isOwn, passes);
  await runCartFunctions('cart-after-response', working, deps);
  return later ? { ...later, errors: errors ?? later.errors } : result;
}

/**
 * Changes the bag: tells the shop which app it comes from, lets cart functions rewrite the change, and makes what
 * they want afterwards, such as a gift. A change of theirs that fails takes nothing from the shopper's own. Until all of
 * it is made, no checkout opens.
 */
export const updateCartHandler = (
  request: CartChangeRequest,
  deps: Partial<ActionDeps> = {},
  skipBeforeUpdate = false,
): Promise<UpdateResult> => asWhole(makePass(request, deps, skipBeforeUpdate));
