import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import type { ProductDetailV2State } from '@plovista/shopify/hooks/products/useProductDetailV2';

/** Takes the chosen variant past the bag, and says so when the checkout can't be reached. */
export async function checkOut(
  detail: Pick<ProductDetailV2State, 'buyNow'>,
  onAction?: OnAction,
): Promise<void> {
  try {
    await detail.buyNow();
  } catch (error) {
    logError('The checkout could not be reached', error);
    await onAction?.(messageAction(somethingWentWrong));
  }
}
