/*
 * Joins the parts of the phone login into one plugin. Activation puts an invisible listener block
 * on the shared code page, adds the login widget and registers the handlers, so that a typed code
 * and a sign-in completed by Firebase itself end in the same exchange. The plugin also supplies
 * the pages those handlers open and the views that draw their blocks.
 */
import { actions } from '@plovista/core/registries/actions';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { KitFormRadioItem } from '@plovista/ui/base/selection/KitFormRadioItem';
import { addWidgetinLoginPage, CustomOTPLogin } from '../custom-otp-login/customOtpLogin';
import { AuthListener } from './AuthListener';
import { createUser, pickEmail } from './accountActions';
import { requestCode, verifyAutomatically, verifyCode } from './codeActions';
import { exchangeSignIn, openSignUp } from './exchangeSignIn';
import { otpLoginPages } from './pages';

/**
 * Merges these names into the shared list of actions, which gives the handlers typed parameters.
 * It has no effect at run time, so each name must also be registered below.
 */
declare module '@plovista/core/hooks/points' {
  interface Actions {
    AUTO_CUSTOM_VERIFY_OTP: { params: { firebase_token?: string; phone: string } };
    SET_USER_OTP_FIREBASE_EMAIL: object;
    OTP_CREATE_USER: object;
    TEST_FIREBASE_OTP_DEBUG: object;
    TEST_OPEN_CUSTOM: object;
  }
}

/**
 * One shared object, because the check at activation compares by identity: a new literal each time
 * would be added again and sign-ins would be heard twice.
 */
const listener: BlockRecord = {
  name: 'plovista/firebase-otp-login-auth-listner',
  clientId: 'firebase-otp-auth-listner',
  attributes: {},
  isValid: true,
};

/** Lets shoppers log in by phone, with a code that Firebase sends and checks. */
export const firebaseOtpLogin: PluginRecord = {
  id: 'firebase-otp-login',
  name: 'Firebase-otp',
  activate() {
    if (!CustomOTPLogin.blocks.includes(listener)) CustomOTPLogin.blocks.push(listener);
    addWidgetinLoginPage();
    actions.registerActions({
      CUSTOM_REQUEST_OTP: requestCode,
      CUSTOM_VERIFY_OTP: verifyCode,
      AUTO_CUSTOM_VERIFY_OTP: verifyAutomatically,
      SET_USER_OTP_FIREBASE_EMAIL: pickEmail,
      OTP_CREATE_USER: createUser,
      TEST_FIREBASE_OTP_DEBUG: (_action, deps) => {
        const { phone = '' } = (deps.pageState?._formData ?? {}) as { phone?: string };
        return exchangeSignIn(undefined, phone, deps);
      },
      TEST_OPEN_CUSTOM: (_action, deps) =>
        deps.handleAction(openSignUp('', { first_name: '', last_name: '', email: '' }), deps),
    });
  },
  pages: { CustomOTPLogin, ...otpLoginPages },
  blocks: {
    // Takes the key from the block itself, so that the two names can't drift apart.
    [listener.name]: () => AuthListener,
    'plovista/form-radio-item': () => KitFormRadioItem,
  },
};
