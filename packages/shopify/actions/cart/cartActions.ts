import { log } from '@plovista/core/log/developerLog';
import type { ActionHandler, ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput, CartDeliveryAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import isNil from 'lodash/isNil';
import omitBy from 'lodash/omitBy';
import type { OrEdge, TrackedProduct, TrackedVariant } from '../../data/analytics/productParams';
import { addCartDeliveryAddress } from '../../data/cart/directMutations';
import { giveUpCart } from '../../data/cart/watchWish';
import { sendGuestToLogin } from '../shopper';
import { showMessage } from '../showMessage';
import type { CartChangeRequest, CartRule } from './cartChangeRequest';
import { addToCart, removeCartLineItem, updateCart } from './cartLines';
import { getCheckoutFromResponse } from './getCheckoutFromResponse';
import { manageCartHandler } from './manageCartHandler';
import { noteActions } from './noteActions';
import { olderBagActions } from './olderBagActions';
import { olderCheckoutActions } from './olderCheckoutActions';
import { refusalText, tellOutcome } from './outcome';
import { readLines, readList, readQuantity } from './readParams';
import { shareCart } from './shareCart';

interface LineParams {
  product?: OrEdge<TrackedProduct>;
  variant?: OrEdge<TrackedVariant>;
  quantity?: number | string;
  customAttributes?: AttributeInput[];
  updateCartPageStateRequired?: boolean;
  showMessage?: boolean;
}

interface AddParams extends LineParams {
  fromCart?: boolean;
  referrer?: unknown;
}

/** What the page that the shopper stands on was opened for. */
function originOf(pageState: UnknownRecord = {}) {
  const { collectionId, pageData } = (pageState.currentAction as ActionRecord | undefined)?.params ?? {};
  return { collectionId, searchQuery: (pageData as UnknownRecord | undefined)?.searchQuery };
}

const addLine: ActionHandler = async ({ params = {} }, deps) => {
  if (await sendGuestToLogin('enable_cart_force_login', 'Please login to Continue', deps)) {
    return { status: 'fail' };
  }
  const { product, variant, referrer, fromCart, ...line }: AddParams = params;
  const variantId = variant?.node?.id;
  if (!variantId) throw new Error('Please select a product variant');
  const customAttributes = readList(line.customAttributes);
  log('add to cart', { variantId, customAttributes });
  const result = await addToCart(
    {
      variantId,
      quantity: readQuantity(line.quantity),
      customAttributes,
      product,
      variant,
      referrer,
      pageId: deps.pageState?.pageId,
      updateCartPageStateRequired: Boolean(line.updateCartPageStateRequired || fromCart),
      ...originOf(deps.pageState),
    },
    deps,
  );
  return tellOutcome(result, 'Added to cart', line.showMessage, deps);
};

interface UpdateParams extends LineParams {
  lineItemId?: string;
  /** Leaves the number of pieces as it is, in place of `quantity`. */
  keepsQuantity?: boolean;
  rules?: CartRule[];
}

const updateLine: ActionHandler = async ({ params = {} }, deps) => {
  const { lineItemId = '', product, variant, updateCartPageStateRequired, ...rest }: UpdateParams = params;
  const quantity = rest.keepsQuantity ? undefined : readQuantity(rest.quantity);
  log('update cart', { variantId: variant?.node?.id ?? variant?.id, quantity });
  const line = { lineItemId, product, variant, updateCartPageStateRequired, pageId: deps.pageState?.pageId };

  if (quantity !== undefined && quantity <= 0) {
    const result = await removeCartLineItem(line, deps);
    return refusalText(result) ? tellOutcome(result, '', rest.showMessage, deps) : undefined;
  }
  const customAttributes = readList(rest.customAttributes);
  const result = await updateCart(
    { ...line, quantity, variantId: variant?.id, customAttributes, rules: rest.rules },
    deps,
  );
  return tellOutcome(result, 'Cart Updated', rest.showMessage, deps);
};

interface ManageParams extends CartChangeRequest {
  updateCartPageStateRequired?: boolean;
  showMessage?: boolean;
}

const manageLines: ActionHandler = async ({ params = {} }, deps) => {
  const { updateCartPageStateRequired, showMessage: isShown, ...asked }: ManageParams = params;
  const request: CartChangeRequest = {
    lineItemsToAdd: readLines(asked.lineItemsToAdd),
    lineItemsToUpdate: readLines(asked.lineItemsToUpdate),
    lineItemsToRemove: readList(asked.lineItemsToRemove),
    rules: asked.rules,
    applyDiscountCode: asked.applyDiscountCode,
    removeDiscountCode: asked.removeDiscountCode,
    cartNoteToUpdate: asked.cartNoteToUpdate,
  };
  const result = await manageCartHandler(omitBy(request, isNil), deps, false, {
    updateCartPageStateRequired: Boolean(updateCartPageStateRequired),
  });
  const cartResponse = getCheckoutFromResponse(result);
  const refusal = refusalText(result);
  if (isShown) {
    await showMessage(refusal ?? 'Added to cart', deps);
    return { cartResponse };
  }
  return refusal
    ? { status: 'error', message: refusal }
    : { status: 'success', message: 'Added to cart', cartResponse };
};

const clearBag: ActionHandler = () => giveUpCart();

const addDeliveryAddress: ActionHandler = ({ params = {} }) =>
  addCartDeliveryAddress(params.address as CartDeliveryAddressInput);

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ADD_TO_CART_V2: { params?: AddParams };
    UPDATE_CART_V2: { params?: UpdateParams };
    MANAGE_CART: { params?: ManageParams };
    CLEAR_CART: object;
    SHARE_CART: { params?: { message?: unknown } };
    ADD_CART_DELIVERY_ADDRESS: { params?: { address?: CartDeliveryAddressInput } };
  }
}

/**
 * What changes the bag, and what goes with it. A change answers `{ status, message }`; a line that was taken out
 * answers nothing.
 */
export const cartActions: Record<string, ActionHandler> = {
  ...noteActions,
  ...olderBagActions,
  ...olderCheckoutActions,
  ADD_TO_CART_V2: addLine,
  UPDATE_CART_V2: updateLine,
  MANAGE_CART: manageLines,
  CLEAR_CART: clearBag,
  SHARE_CART: shareCart,
  ADD_CART_DELIVERY_ADDRESS: addDeliveryAddress,
};
