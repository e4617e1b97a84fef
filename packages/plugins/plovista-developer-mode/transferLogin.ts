import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isFromOutside } from '@plovista/core/template/outside';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { isRecord } from '@plovista/platform/isRecord';
import { showMessage } from '@plovista/shopify/actions/showMessage';
import { clearCart, getCheckout } from '@plovista/shopify/data/cart/stored/storedCart';
import { syncCartById } from '@plovista/shopify/data/cart/stored/syncCart';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import { decode, encode } from 'js-base64';

interface Transfer {
  accessToken?: string | false;
  checkoutId?: string;
}

/** A link, a push message or a web page could take the shopper's login, or bring somebody else's. */
const onlyInApp =
  (handler: ActionHandler): ActionHandler =>
  (action, deps) => {
    if (!isFromOutside(action)) return handler(action, deps);
    logError(`${action.action} is for the developer page only`);
    return undefined;
  };

/** Carries a login and its checkout to another phone, as a code that a developer sends there. */
export const copyCheckoutAndLogin = onlyInApp((_action, { handleAction }) => {
  const transfer: Transfer = {
    accessToken: getUser()?.accessToken ?? false,
    checkoutId: getCheckout()?.id,
  };
  return handleAction({ action: 'COPY_TO_CLIPBOARD', text: encode(JSON.stringify(transfer)) });
});

/** Messengers put quotes around a code. */
function readCode(text: string): Transfer | undefined {
  try {
    const transfer: unknown = JSON.parse(decode(text.includes('"') ? text.replace(/["']/g, '') : text));
    return isRecord(transfer) ? transfer : undefined;
  } catch {
    return undefined;
  }
}

async function logIn(accessToken: string, deps: ActionDeps): Promise<void> {
  showAlert('Login started');
  appStorageApi().setState({ user: null });
  clearCart();
  await showMessage('You have been logged out successfully', deps);
  const data = await runShopifyMethod<{ customer?: Customer | null }>('getCustomerInfo', {
    accessToken,
  });
  if (!data?.customer) return;
  appStorageApi().setState({ user: { ...data.customer, accessToken } });
  await showMessage(`Logged in with  ${data.customer.email}`, deps);
}

/** A checkout that an older version of the app has copied. */
async function takeOverCheckout(id: string) {
  const data = await runShopifyMethod<{ node?: { id: string } | null }>('checkoutById', id);
  if (data?.node) appStorageApi().setState({ checkout: data.node });
  return data?.node;
}

async function loadCheckout(id: string, deps: ActionDeps): Promise<void> {
  showAlert('Checkout started');
  const isCart = id.startsWith('gid://shopify/Cart/');
  const checkout = await (isCart ? syncCartById(id) : takeOverCheckout(id));
  if (checkout) await showMessage(`Checkout created with  ${checkout.id}`, deps);
}

export const setCheckoutAndLogin = onlyInApp(async (_action, deps) => {
  const code = deps.pageState?.checkoutUserId;
  const transfer = code ? readCode(String(code)) : undefined;
  if (transfer?.accessToken) {
    // The checkout does not need the login.
    await logIn(transfer.accessToken, deps).catch((error) => logError('The login did not load', error));
  }
  if (transfer?.checkoutId) await loadCheckout(transfer.checkoutId, deps);
});
