import { isLoggedIn } from '@plovista/core/services/user';
import { setAppState } from '@plovista/core/state/appState';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { openPage, pageOpener } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { storageOf } from '../shopper';
import { deleteAccount } from './deleteAccount';

const { account, loginOptions, register, reset_password } = ShopifyPages.customer;

const openAccount: ActionHandler<'OPEN_MY_ACCOUNT'> = (_action, deps) =>
  deps.handleAction(
    isLoggedIn(deps.appStorageState)
      ? openPage(account, { pageData: storageOf(deps).user })
      : { action: 'OPEN_LOGIN_PAGE' },
  );

/** Keeps what the shopper was about to do for the time after the login, and forgets an earlier one. */
const openLogin: ActionHandler<'OPEN_LOGIN_PAGE'> = ({ params }, { handleAction }) => {
  setAppState('loginRedirectAction', params?.redirectAction ?? null);
  return handleAction(openPage(loginOptions));
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_MY_ACCOUNT: object;
    /** `redirectAction` is what the shopper was about to do. */
    OPEN_LOGIN_PAGE: { params?: { redirectAction?: unknown } };
    OPEN_REGISTER: object;
    OPEN_FORGET_PASSWORD: object;
    OPEN_RESET_PASSWORD: { params?: { id?: string; token?: string } };
    DELETE_ACCOUNT: object;
  }
}

/** What leads to the pages of a customer, or of a guest who wants to become one. */
export const accountActions: ActionTable = {
  OPEN_MY_ACCOUNT: openAccount,
  OPEN_LOGIN_PAGE: openLogin,
  OPEN_REGISTER: (_action, { handleAction }) => handleAction(openPage(register)),
  OPEN_FORGET_PASSWORD: (_action, { handleAction }) => handleAction(openPage(reset_password)),
  OPEN_RESET_PASSWORD: pageOpener('ResetPassword'),
  DELETE_ACCOUNT: deleteAccount,
};
