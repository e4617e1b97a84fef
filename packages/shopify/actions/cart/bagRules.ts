import { logError } from '@plovista/core/log/developerLog';
import type { Bag } from '../../data/cart/change/changeInTurn';
import type { CartChangeRequest } from './cartChangeRequest';

/**
 * Has a say in each change of the bag when its turn comes: other changes, phones and logins may have come first. It gets
 * the change as the rules before it have left it, with the bag that it meets, and gives what is to be made. It waits for
 * nothing, and may be asked twice.
 */
export type BagRule = (change: CartChangeRequest, bag: Bag) => CartChangeRequest;

/**
 * What rules are about, in the order in which they are asked. Limits also judge what sizes do to further lines, and
 * offers what limits have left.
 */
const subjects = ['sizes', 'limits', 'rewards', 'gifts'] as const;

export interface RuleEntry {
  about: (typeof subjects)[number];
  rule: BagRule;
  /** Loads what the rule needs to judge the bag as it stands. Without it, the rule has no say. */
  load?: () => Promise<void>;
}

const entries = new Map<string, RuleEntry>();

/** Adds a rule, in the place of one with the same name. */
export const addBagRule = (name: string, entry: RuleEntry): void => void entries.set(name, entry);
export const removeBagRule = (name: string): boolean => entries.delete(name);

/** Whether what may be added depends on the bag. Rules about sizes leave that alone, and see to the lines that are there. */
export const additionsDependOnBag = (): boolean =>
  [...entries.values()].some(({ about }) => about !== 'sizes');

export async function loadForRules(): Promise<void> {
  for (const outcome of await Promise.allSettled([...entries.values()].map(({ load }) => load?.()))) {
    if (outcome.status === 'rejected') logError('[Shopify] A rule for the bag lacks data - ', outcome.reason);
  }
}

const withoutVariants = (change: CartChangeRequest, variantIds: string[]): CartChangeRequest => ({
  ...change,
  lineItemsToAdd: change.lineItemsToAdd?.filter(({ variantId }) => !variantIds.includes(variantId)),
});

/**
 * What the rules make of a change. One that fails has no say, and none adds a variant of `refused`: the others would wait
 * for it in vain.
 */
export function applyRules(asked: CartChangeRequest, bag: Bag, refused: string[] = []): CartChangeRequest {
  const inOrder = subjects.flatMap((subject) =>
    [...entries.values()].filter(({ about }) => about === subject),
  );
  return inOrder.reduce(
    (change, { rule }) => {
      try {
        return withoutVariants(rule(change, bag), refused);
      } catch (error) {
        logError('[Shopify] A rule for the bag failed - ', error);
        return change;
      }
    },
    withoutVariants(asked, refused),
  );
}

/**
 * Whether a change leaves the bag's lines and codes alone. What a bag is worth, and the collections of what is in it, are
 * known only once the shop has answered, so rules about these wait until nothing else is wanted.
 */
export const leavesLines = (change: CartChangeRequest): boolean =>
  !change.applyDiscountCode &&
  !change.removeDiscountCode &&
  ![change.lineItemsToAdd, change.lineItemsToUpdate, change.lineItemsToRemove].some((list) => list?.length);
