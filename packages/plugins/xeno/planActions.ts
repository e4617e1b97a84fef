import type { OnAction } from '@plovista/app/types';
import { getUser } from '@plovista/core/services/user';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { showMessage } from '@plovista/shopify/actions/showMessage';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { isMember } from './members';
import { replacePlan } from './replacePlan';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_MARIVO_INSIDER_PAGE: { params?: object };
    OPEN_MARIVO_INSIDER_PAGE_CART: { params?: object };
    /** The id in either of its forms. */
    ADD_TO_CART_XENO_PRODUCT: { variantId: string };
  }
}

const addPlan: ActionHandler<'ADD_TO_CART_XENO_PRODUCT'> = async ({ variantId }, deps) => {
  if (isMember(getUser())) {
    await showMessage('You are already an Insider Member', deps);
    return;
  }
  const run: OnAction = (action) => deps.handleAction(action, deps);
  try {
    await replacePlan({ variant: { node: { id: String(shopifyIdHelper(variantId)) } } }, { run });
  } catch (error) {
    showAlert('', error instanceof Error ? error.message : String(error));
  }
};

/** The ways to the programme's pages, and into it. */
export const planActions: ActionTable = {
  OPEN_MARIVO_INSIDER_PAGE: ({ params }, { handleAction }) =>
    handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'MarivoInsiderPage', params }),
  OPEN_MARIVO_INSIDER_PAGE_CART: ({ params }, { handleAction }) =>
    handleAction({
      action: 'OPEN_INAPP_PAGE',
      pageId: 'MarivoInsiderCartPage',
      params,
      openInModal: true,
      closeButton: true,
    }),
  ADD_TO_CART_XENO_PRODUCT: addPlan,
};
