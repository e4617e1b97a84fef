import { readText } from '@plovista/core/hooks/sent';
import { log, logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import { isFromOutside } from '@plovista/core/template/outside';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { firebaseAuth, type PhoneConfirmation } from '@plovista/platform/firebaseAuth';
import { isRecord } from '@plovista/platform/isRecord';
import { showFailure } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { exchangeSignIn } from './exchangeSignIn';

/**
 * Codes after which another was asked for in vain. That may have come all the same, but can't be checked; nor can the first
 * one on Android, which forgets it.
 */
const doubtful = new WeakSet<PhoneConfirmation>();

const confirmationOf = ({ pageState }: ActionDeps) => pageState?.confirmOTP as PhoneConfirmation | undefined;

/** Fails when no code is on its way, so that whoever asked does not wait for one. */
export const requestCode: ActionHandler<'CUSTOM_REQUEST_OTP'> = async ({ params = {} }, deps) => {
  try {
    const value = await firebaseAuth.signInWithPhone(readText(params.formatedPhone) ?? '');
    deps.coreDispatch?.({ type: 'SET_OBJECT', name: 'confirmOTP', value });
  } catch (error) {
    const former = confirmationOf(deps);
    if (former) doubtful.add(former);
    await showFailure(deps);
    throw error;
  }
};

/**
 * Right codes of shoppers who are not in yet, since the shop failed or they came back from its form. Firebase takes a
 * code only once, but they may send it again.
 */
const waiting = new WeakMap<PhoneConfirmation, string>();

const codeLost = 'This code can’t be checked. Please ask for a new one.';

const isUnreached = (error: unknown) => isRecord(error) && error.code === 'auth/network-request-failed';

async function signIn(confirmation: PhoneConfirmation | undefined, otp: string): Promise<string> {
  try {
    if (!confirmation) throw new Error('No code was asked for');
    if (waiting.get(confirmation) !== otp) await confirmation.confirm(otp);
    const token = await firebaseAuth.getIdToken();
    if (!token) throw new Error('Firebase has signed nobody in');
    waiting.set(confirmation, otp);
    return token;
  } catch (error) {
    log('The code could not be confirmed', error);
    if (isUnreached(error)) throw new Error(somethingWentWrong);
    throw new Error(confirmation && doubtful.has(confirmation) ? codeLost : 'Please enter correct OTP');
  }
}

export const verifyCode: ActionHandler<'CUSTOM_VERIFY_OTP'> = async ({ params = {} }, deps) => {
  const otp = readText(params.otp) ?? '';
  const confirmation = confirmationOf(deps);
  const isRepeated = confirmation !== undefined && waiting.get(confirmation) === otp;
  const token = await signIn(confirmation, otp);
  await exchangeSignIn(token, readText(params.formatedPhone) ?? '', deps, { isRepeated });
  if (confirmation && isLoggedIn()) waiting.delete(confirmation);
};

/** For a sign-in that Firebase has completed by itself. A web page or a push message could bring somebody else's. */
export const verifyAutomatically: ActionHandler<'AUTO_CUSTOM_VERIFY_OTP'> = (action, deps) => {
  if (isFromOutside(action)) {
    logError('A sign-in by phone comes only from this phone');
    return undefined;
  }
  const { params = {} } = action;
  return exchangeSignIn(readText(params.firebase_token), readText(params.phone) ?? '', deps);
};
