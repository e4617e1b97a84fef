import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRefused, readResult } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';

interface RowQuantityInput {
  product: unknown;
  /** How many the bag holds, as the page knows. */
  inBag: number;
  onAction?: OnAction;
  pageDispatch?: BlockViewProps['pageDispatch'];
  /** Goes with the actions. */
  params?: UnknownRecord;
  /** Says that the bag has changed. */
  confirm?: (text: string) => ActionRecord;
}

/** How many of a product the bag holds, and how a row of a list changes that. */
export function useRowQuantity({
  product,
  inBag,
  onAction,
  pageDispatch,
  params,
  confirm = messageAction,
}: RowQuantityInput) {
  const translate = useTranslate();
  const [quantity, setQuantity] = useFollowing(inBag);
  const [isBusy, runAlone] = useSingleRun();
  const say = (text?: string) => onAction?.(messageAction(text));

  async function change(wanted: number): Promise<void> {
    const action =
      wanted > quantity
        ? { action: 'ADD_TO_CART', params: { product, quantity: 1, ...params } }
        : { action: 'UPDATE_CART_QUANTITY', params: { product, quantity: wanted, ...params } };
    try {
      const result = await onAction?.(action);
      if (isRefused(result)) {
        await say(readResult(result).message);
        return;
      }
      pageDispatch?.({ type: 'SET_VALUE', name: 'cartResponse', value: result });
      setQuantity(wanted);
      await onAction?.(confirm(translate('Cart updated')));
    } catch (error) {
      logError('The quantity of a product could not be changed', error);
      await say(translate('Something went wrong, please try again'));
    }
  }

  return {
    quantity,
    setQuantity,
    isBusy,
    change: (wanted: number) => runAlone(() => change(wanted)),
  };
}
