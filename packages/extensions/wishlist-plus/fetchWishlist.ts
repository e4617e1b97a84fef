import { valueAt } from '@plovista/core/dataSources/values';
import { isRecord } from '@plovista/platform/isRecord';
import { expectList } from './savedItems';
import { askList } from './wishlistService';

function productNumbers(answer: unknown): number[] {
  const items = valueAt(answer, 'data.listcontents');
  return Array.isArray(items) ? items.flatMap((item) => Number(valueAt(item, 'empi')) || []) : [];
}

/** Makes the app's list what it is at the service. A failure leaves it as it is, and is given back. */
export async function fetchWishlist(): Promise<unknown> {
  const takeIn = expectList();
  try {
    const answer = await askList('fetch-user-list');
    if (!isRecord(answer)) throw new Error('The wishlist service gave no list');
    takeIn(productNumbers(answer));
    return answer;
  } catch (error) {
    takeIn();
    return error;
  }
}
