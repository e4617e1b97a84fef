import { log } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { readProduct, readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { giftCardType, readGift } from './giftForm';

/** The press that adds the card ends first. */
const messageDelay = 200;

/**
 * What the line of a product is to say: nothing more, unless it is the gift card that the page is about. While its form
 * is not complete there is no answer, and the shopper is told.
 */
export function askForRecipient(
  product: unknown,
  { pageState = {}, handleAction }: Pick<ActionDeps, 'pageState' | 'handleAction'>,
): AttributeInput[] | undefined {
  const card = readProduct(pageState.blockData)?.node;
  if (card?.productType !== giftCardType || card.id !== readProductRecord(product)?.id) return [];
  const gift = readGift(pageState._formData);
  if (typeof gift !== 'string') return gift;
  log('A gift card was not added', gift);
  setTimeout(() => void handleAction(messageAction(gift)), messageDelay);
  return undefined;
}

/** The action that adds to the bag, with that question before it. */
export const afterRecipient =
  (add: ActionHandler<'ADD_TO_CART_V2'>): ActionHandler<'ADD_TO_CART_V2'> =>
  (action, deps) => {
    const { params = {} } = action;
    const gift = askForRecipient(params.product, deps);
    if (!gift) return { status: 'fail' };
    if (gift.length === 0) return add(action, deps);
    const own = toList(params.customAttributes);
    return add({ ...action, params: { ...params, customAttributes: [...own, ...gift] } }, deps);
  };
