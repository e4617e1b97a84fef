import { readFlag, readText } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { showMessage } from '../showMessage';
import type { AttributeChange } from './cartChangeRequest';
import { refusalText } from './outcome';
import { updateCartHandler } from './updateCartHandler';

const updateAttributes: ActionHandler<'UPDATE_CART_CUSTOM_ATTRIBUTES'> = async ({ params = {} }, deps) => {
  const cartCustomAttributes = toList(params.cartCustomAttributes);
  try {
    const refusal = refusalText(await updateCartHandler({ cartCustomAttributes }, deps));
    if (refusal) throw new Error(refusal);
  } catch (error) {
    logError('updateCartHandler #1', error);
  }
};

interface OrderNote {
  orderNote?: string;
  /** Shows the bag with the note on the page; yes, when nothing is said. */
  shouldUpdateBlockData?: boolean;
}

/** An empty note takes off the one that is there. */
const addOrderNote: ActionHandler<'ADD_ORDER_NOTE'> = async ({ params = {} }, deps) => {
  const change = {
    cartNoteToUpdate: readText(params.orderNote) ?? '',
    updateCartPageStateRequired: readFlag(params.shouldUpdateBlockData) ?? true,
  };
  try {
    const result = await deps.handleAction({ action: 'MANAGE_CART', params: change }, deps);
    if (result?.status === 'error') throw new Error(result.message);
  } catch (error) {
    await showMessage('Error updating order notes', deps);
    logError(error);
    // The shopper has read of it: no message goes along.
    return { status: 'error' };
  }
  return undefined;
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    UPDATE_CART_CUSTOM_ATTRIBUTES: { params?: { cartCustomAttributes?: AttributeChange[] } };
    ADD_ORDER_NOTE: { params?: OrderNote };
  }
  interface ActionResults {
    ADD_ORDER_NOTE: { status: 'error' };
  }
}

/** What goes with the order besides its lines. */
export const noteActions: ActionTable = {
  UPDATE_CART_CUSTOM_ATTRIBUTES: updateAttributes,
  ADD_ORDER_NOTE: addOrderNote,
};
