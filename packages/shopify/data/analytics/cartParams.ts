import type { UnknownRecord } from '@plovista/core/types';
import { toNumber } from '../format/money';

interface Money {
  amount?: string;
  currencyCode?: string;
}

/** A cart as the shop gives it, or in its older checkout shape, which has the total in another place. */
export interface TrackedCart {
  id?: string;
  totalPrice?: Money | null;
  estimatedCost?: { totalAmount?: Money } | null;
}

export function getCartParams(cart?: TrackedCart | null): UnknownRecord {
  const total = cart?.totalPrice ?? cart?.estimatedCost?.totalAmount;
  return {
    checkoutId: cart?.id?.replace('gid://shopify/Cart/', ''),
    value: toNumber(total?.amount),
    currency: total?.currencyCode,
  };
}
