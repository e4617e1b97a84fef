/*
 * Holds what the rows of the developer page do. The handlers stand in two tables, so that the
 * plug-in can register those that move a login on their own condition. The copying ones are made
 * by copier and pass their text on to COPY_TO_CLIPBOARD.
 */
import {
  activateDeveloperMode,
  clearLogs,
  deActivateDeveloperMode,
  getLogs,
} from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { markLike } from '@plovista/core/template/outside';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { isRecord } from '@plovista/platform/isRecord';
import { push } from '@plovista/platform/push';
import { getCheckout } from '@plovista/shopify/data/cart/stored/storedCart';
import omit from 'lodash/omit';
import { copyCheckoutAndLogin, setCheckoutAndLogin } from './transferLogin';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * Undefined until the mode is first switched; developerMode adds its tool only when this is
     * true.
     */
    plovista_developer_mode?: boolean;
  }
}

/**
 * Makes the handler for one of the two states. The flag is stored as well as applied, because
 * developerMode reads it at activation to decide whether pages get the tool; a switch therefore
 * shows on pages from the next activation.
 */
const switchMode =
  (isOn: boolean): ActionHandler =>
  () => {
    appStorageApi().getState().setkeyValue('plovista_developer_mode', isOn);
    if (isOn) activateDeveloperMode();
    else deActivateDeveloperMode();
    showAlert(`Developer Mode ${isOn ? 'Activated' : 'Deactivated'}`);
  };

/**
 * Takes a function and not a value, so the data is read at the press and not when the table is
 * built.
 */
const copier =
  (read: () => unknown): ActionHandler =>
  (_action, { handleAction }) =>
    handleAction({ action: 'COPY_TO_CLIPBOARD', text: JSON.stringify(read()) });

async function subscribeToTests(): Promise<void> {
  showAlert('Subscribed to plovista-test');
  try {
    await push.subscribe('plovista-test');
  } catch (error) {
    console.log('error Subscribing to notification', error);
  }
}

/** Runs the action that a field of the page names. */
const runNamedAction: ActionHandler<'PLOVISTA_DEV_HANDLE_ACTION'> = async (action, deps) => {
  const form = deps.pageState?._formData;
  // A page may have no form, and then nothing is run.
  const name = isRecord(form) ? form.action_name : undefined;
  // markLike carries the mark of an action from outside over to the new one, so naming an action
  // in a field does not rid it of that mark. The deps go along, so the named action sees the same
  // page state.
  if (name) await deps.handleAction(markLike(action, { action: String(name) }), deps);
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_PLOVISTA_DEVELOPER_PAGE: object;
    ACTIVATE_DEVELOPER_MODE: object;
    COPY_CHECKOUT_AND_LOGIN: object;
    SET_CHECKOUT_AND_LOGIN: object;
    DEACTIVATE_DEVELOPER_MODE: object;
    COPY_PLOVISTA_LOGS: object;
    CLEAR_PLOVISTA_LOGS: object;
    COPY_USER_DATA: object;
    COPY_CART_DATA: object;
    SUBSCRIBE_TO_TEST_PUSH_CHANNEL: object;
    COPY_APP_STORAGE_DATA: object;
    PLOVISTA_DEV_HANDLE_ACTION: object;
  }
}

/**
 * The user is copied without the accessToken and the storage redacted. An absent cart is copied as
 * null, since JSON.stringify would give no text for undefined.
 */
export const developerActions: ActionTable = {
  OPEN_PLOVISTA_DEVELOPER_PAGE: (_action, { handleAction }) =>
    handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'plovistaDeveloperPage' }),
  ACTIVATE_DEVELOPER_MODE: switchMode(true),
  DEACTIVATE_DEVELOPER_MODE: switchMode(false),
  COPY_PLOVISTA_LOGS: copier(getLogs),
  CLEAR_PLOVISTA_LOGS: () => {
    clearLogs();
    showAlert('Logs cleared');
  },
  COPY_USER_DATA: copier(() => omit(getUser(), 'accessToken')),
  COPY_CART_DATA: copier(() => getCheckout() ?? null),
  SUBSCRIBE_TO_TEST_PUSH_CHANNEL: subscribeToTests,
  COPY_APP_STORAGE_DATA: copier(() => redact({ ...appStorageApi().getState() })),
  PLOVISTA_DEV_HANDLE_ACTION: runNamedAction,
};

/**
 * Kept apart because the code that is copied here holds the accessToken itself.
 */
export const transferActions: ActionTable = {
  COPY_CHECKOUT_AND_LOGIN: copyCheckoutAndLogin,
  SET_CHECKOUT_AND_LOGIN: setCheckoutAndLogin,
};
