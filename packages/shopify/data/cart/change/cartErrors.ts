import { handleAction } from '@plovista/app/actions/handleAction';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { appStateApi } from '@plovista/core/state/appState';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { sessionExpired } from '../../format/failureText';
import { type CartResult, type CartUserError, failure } from './cartAnswers';

/** Answers for the shop's refusal of a new cart. */
export interface CartUserErrorHandler {
  key: string;
  /** Whether it knows what to do about the errors. */
  if(userErrors: CartUserError[]): unknown;
  /** Its result becomes that of the change. */
  handler(userErrors: CartUserError[]): Promise<CartResult | undefined>;
}

const tokenPath = ['input', 'buyerIdentity', 'customerAccessToken'];

const loginHasExpired: CartUserErrorHandler = {
  key: 'invalid-user-access-token',
  if: (userErrors) =>
    userErrors.some(
      ({ code, field }) => code === 'INVALID' && tokenPath.every((part) => field?.includes(part)),
    ),
  async handler() {
    const appState = appStateApi()?.getState();
    await handleAction(
      { action: 'CHECK_LOGIN_EXPIRED' },
      { appState, appStorageState: appStorageApi().getState() },
    );
    await handleAction({ action: 'SHOW_MESSAGE', params: { title: sessionExpired } });
    return failure(sessionExpired);
  },
};

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'cart-user-error-handlers': (handlers: CartUserErrorHandler[]) => CartUserErrorHandler[];
  }
}

/** The first handler that applies is the one that runs. */
export const getAllCartUserErrorHandlers = (): CartUserErrorHandler[] =>
  applyFilters('cart-user-error-handlers', [loginHasExpired]);

/** Nothing for no errors, or when their handler fails. */
export async function handleCartErrors(userErrors?: CartUserError[] | null): Promise<CartResult | undefined> {
  if (!userErrors?.length) return undefined;
  try {
    const entry = getAllCartUserErrorHandlers().find((candidate) => candidate.if(userErrors));
    return entry ? await entry.handler(userErrors) : { errors: userErrors };
  } catch (error) {
    logError('[Shopify] Error in handling cart errors - ', error);
    return undefined;
  }
}
