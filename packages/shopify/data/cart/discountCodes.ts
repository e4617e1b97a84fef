import { logError } from '@plovista/core/log/developerLog';
import type { ShopifyCart } from '../client/documents/types';
import { cartRequests } from './cartRequests';

/** The shop takes a code in any case, and gives it back as it was typed in one place and as it is in another. */
export const isSameCode = (one: string | null | undefined, other: string): boolean =>
  one?.toLowerCase() === other.toLowerCase();

/** Whether one of the codes does something for the cart. The shop keeps those that do not, too. */
export const isOneApplied = ({ discountCodes }: ShopifyCart, codes: string[]): boolean =>
  discountCodes.some(({ applicable, code }) => applicable && codes.some((own) => isSameCode(code, own)));

/**
 * New codes have taken the place of the cart's earlier ones before the shop has judged them. When none of them is of
 * use, the earlier ones are put back. Gives the cart that has them; nothing when it is to stay as it is.
 */
export async function takeBackRefusedCodes(
  codes: string[],
  before: ShopifyCart,
  after: ShopifyCart,
): Promise<ShopifyCart | undefined> {
  const earlier = before.discountCodes.map(({ code }) => code);
  const isChanged = earlier.join() !== after.discountCodes.map(({ code }) => code).join();
  if (earlier.length === 0 || !isChanged || isOneApplied(after, codes)) return undefined;
  try {
    const answer = await cartRequests.updateDiscountCodes({ cartId: after.id, discountCodes: earlier });
    return answer?.cartDiscountCodesUpdate?.cart ?? undefined;
  } catch (error) {
    logError('[Shopify] The earlier codes could not be put back - ', error);
    return undefined;
  }
}
