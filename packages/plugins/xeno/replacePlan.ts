import type { OnAction } from '@plovista/app/types';
import type { ActionCall, ActionRecord } from '@plovista/core/types';
import { isRefused } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { asWhole } from '@plovista/shopify/data/cart/change/cartQueue';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { getCheckout } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ProductRecord, VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { findPlan, planMark } from './planLines';

type Line = LegacyLineItem['node'];

/** What a plan is put into the bag with. */
interface PlanParams {
  variant: Pick<VariantEdge, 'node'> | { node: { id: string } };
  product?: ProductRecord | { node: ProductRecord };
  /** For a page over that of the bag. */
  updateCartPageStateRequired?: boolean;
}

const takeOut = ({ id, variant }: Line): ActionCall<'UPDATE_CART_V2'> => ({
  action: 'UPDATE_CART_V2',
  params: { product: variant.product, variant, quantity: 0, lineItemId: id },
});

export const planFailure = messageAction('Something went wrong, Please try again');

/**
 * Puts a plan into the bag, in the place of one that is there, and says what came of it. Gives whether it is in. Nobody
 * pays for two: while the other can't be taken out, nothing is added.
 */
export async function replacePlan(
  params: PlanParams,
  { run, remove = takeOut }: { run: OnAction; remove?: (line: Line) => ActionRecord },
): Promise<boolean> {
  const line = { quantity: 1, customAttributes: [planMark], ...params };
  const replace = async () => {
    const present = findPlan(getCheckout());
    const isStuck = present && isRefused(await run(remove(present)));
    return isStuck ? undefined : run({ action: 'ADD_TO_CART_V2', params: line });
  };
  // No checkout opens between the two, without any plan.
  const answer = await asWhole(replace());
  const isIn = answer?.status === 'success';
  await run(isIn ? messageAction(answer.message || 'Cart Updated') : planFailure);
  return isIn;
}
