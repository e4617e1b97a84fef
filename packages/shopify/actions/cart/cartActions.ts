import { readFlag, readList, readRecord, readText } from '@plovista/core/hooks/sent';
import { log } from '@plovista/core/log/developerLog';
import type { ActionHandler, ActionRecord, ActionTable, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput, CartDeliveryAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import isNil from 'lodash/isNil';
import omitBy from 'lodash/omitBy';
import type { OrEdge, TrackedProduct, TrackedVariant } from '../../data/analytics/productParams';
import { addCartDeliveryAddress, type DirectResult } from '../../data/cart/change/directMutations';
import { giveUpCart } from '../../data/cart/change/watchWish';
import type { ShopifyCart } from '../../data/client/documents/types';
import { somethingWentWrong } from '../../data/format/failureText';
import { sendGuestToLogin } from '../shopper';
import { showMessage } from '../showMessage';
import type { CartChangeRequest, EditAttributes } from './cartChangeRequest';
import { addToCart, removeCartLineItem, updateCart } from './cartLines';
import { getCheckoutFromResponse } from './getCheckoutFromResponse';
import { noteActions } from './noteActions';
import { olderBagActions } from './olderBagActions';
import { olderCheckoutActions } from './olderCheckoutActions';
import { type BagAnswer, refusalText, tellOutcome } from './outcome';
import { readLines, readQuantity } from './readParams';
import { shareCart } from './shareCart';
import { manageCartHandler } from './updateCartHandler';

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

const addLine: ActionHandler<'ADD_TO_CART_V2'> = async ({ params = {} }, deps) => {
  if (await sendGuestToLogin('enable_cart_force_login', 'Please login to Continue', deps)) {
    return { status: 'fail' };
  }
  const variant = readRecord(params.variant);
  const variantId = variant?.node?.id;
  if (!variantId) throw new Error('Please select a product variant');
  const customAttributes = readList(params.customAttributes);
  log('add to cart', { variantId, customAttributes });
  const result = await addToCart(
    {
      variantId,
      quantity: readQuantity(params.quantity),
      customAttributes,
      product: readRecord(params.product),
      variant,
      referrer: params.referrer,
      pageId: deps.pageState?.pageId,
      updateCartPageStateRequired: Boolean(params.updateCartPageStateRequired || params.fromCart),
      ...originOf(deps.pageState),
    },
    deps,
  );
  return tellOutcome(result, 'Added to cart', params.showMessage, deps);
};

interface UpdateParams extends LineParams {
  lineItemId?: string;
  /** Leaves the number of pieces as it is, in place of `quantity`. */
  keepsQuantity?: boolean;
  /** Makes new attributes from those that the line has by then, in place of `customAttributes`. */
  editAttributes?: EditAttributes;
}

const updateLine: ActionHandler<'UPDATE_CART_V2'> = async ({ params = {} }, deps) => {
  const variant = readRecord(params.variant);
  const quantity = params.keepsQuantity ? undefined : readQuantity(params.quantity);
  log('update cart', { variantId: variant?.node?.id ?? variant?.id, quantity });
  const line = {
    lineItemId: readText(params.lineItemId) ?? '',
    product: readRecord(params.product),
    variant,
    updateCartPageStateRequired: readFlag(params.updateCartPageStateRequired),
    pageId: deps.pageState?.pageId,
  };

  if (quantity !== undefined && quantity <= 0) {
    const result = await removeCartLineItem(line, deps);
    return refusalText(result) ? tellOutcome(result, '', params.showMessage, deps) : undefined;
  }
  const customAttributes = readList(params.customAttributes);
  const editAttributes = typeof params.editAttributes === 'function' ? params.editAttributes : undefined;
  const result = await updateCart(
    { ...line, quantity, variantId: variant?.id, customAttributes, editAttributes },
    deps,
  );
  return tellOutcome(result, 'Cart Updated', params.showMessage, deps);
};

interface ManageParams extends CartChangeRequest {
  updateCartPageStateRequired?: boolean;
  showMessage?: boolean;
}

export interface ManageAnswer {
  /** Missing when the shopper has been told. */
  status?: 'success' | 'error';
  message?: string;
  cartResponse?: ShopifyCart;
}

const manageLines: ActionHandler<'MANAGE_CART'> = async ({ params = {} }, deps) => {
  const { applyDiscountCode: code } = params;
  const request: CartChangeRequest = {
    lineItemsToAdd: readLines(params.lineItemsToAdd),
    lineItemsToUpdate: readLines(params.lineItemsToUpdate),
    lineItemsToRemove: readList(params.lineItemsToRemove),
    applyDiscountCode: code === false ? code : readText(code),
    removeDiscountCode: readFlag(params.removeDiscountCode),
    cartNoteToUpdate: readText(params.cartNoteToUpdate),
  };
  const result = await manageCartHandler(omitBy(request, isNil), deps, false, {
    updateCartPageStateRequired: Boolean(params.updateCartPageStateRequired),
  });
  const cartResponse = getCheckoutFromResponse(result);
  const refusal = refusalText(result);
  if (params.showMessage) {
    await showMessage(refusal ?? 'Added to cart', deps);
    return { cartResponse };
  }
  return refusal
    ? { status: 'error', message: refusal }
    : { status: 'success', message: 'Added to cart', cartResponse };
};

const clearBag: ActionHandler<'CLEAR_CART'> = () => giveUpCart();

const addDeliveryAddress: ActionHandler<'ADD_CART_DELIVERY_ADDRESS'> = ({ params }) => {
  const address = readRecord(params?.address);
  return address ? addCartDeliveryAddress(address) : { error: somethingWentWrong };
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ADD_TO_CART_V2: { params?: AddParams };
    UPDATE_CART_V2: { params?: UpdateParams };
    MANAGE_CART: { params?: ManageParams };
    CLEAR_CART: object;
    SHARE_CART: { params?: { message?: unknown } };
    ADD_CART_DELIVERY_ADDRESS: { params?: { address?: CartDeliveryAddressInput } };
  }
  interface ActionResults {
    ADD_TO_CART_V2: BagAnswer;
    /** Nothing, when a line was taken out. */
    UPDATE_CART_V2: BagAnswer;
    MANAGE_CART: ManageAnswer;
    SHARE_CART: BagAnswer & { permalink?: string };
    ADD_CART_DELIVERY_ADDRESS: DirectResult;
  }
}

/** What changes the bag, and what goes with it. */
export const cartActions: ActionTable = {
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
