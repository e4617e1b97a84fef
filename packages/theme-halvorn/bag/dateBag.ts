import { handleAction } from '@plovista/app/actions/handleAction';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import dayjs from 'dayjs';

/**
 * A bag carries the day on which its shopper was last in the shop. What he puts into it brings that along: a change of its
 * own would have the next garment wait for its answer.
 */
export const dayOfVisit = (): AttributeInput => ({ key: '_date', value: dayjs().format('YYYY-MM-DD') });

/** Each page asks for it, also while the shop has yet to answer. */
let isAsked = false;

/** For a bag of an earlier day. Where there is none, this must not open one, and once a day is enough. */
export function dateBag(): void {
  const cart = getCart();
  const today = dayOfVisit();
  const isDated = cart?.attributes?.some(({ key, value }) => key === today.key && value === today.value);
  if (!cart || isDated || isAsked) return;
  isAsked = true;
  const params = { cartCustomAttributes: [today] };
  void handleAction({ action: 'UPDATE_CART_CUSTOM_ATTRIBUTES', params }).finally(() => {
    isAsked = false;
  });
}
