import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import type { PluginRecord } from '@plovista/core/types';
import { OtpResendButton } from '@plovista/core-theme/login/OtpResendButton';
import { ZIVEVE_VERIFY_EMAIL_OTP, ZIVEVE_VERIFY_MOBILE_OTP } from './actions/checkCode';
import { ZIVEVE_REQUEST_EMAIL_OTP, ZIVEVE_REQUEST_MOBILE_OTP } from './actions/requestCode';
import { type UpdateParams, ZIVEVE_DEBUG_SIGNUP, ZIVEVE_UPDATE_USER } from './actions/updateUser';
import { AccountDetails } from './blocks/AccountDetails';
import { OtpLogin } from './blocks/OtpLogin';
import { activateEmailAuthFilters, activateFilters } from './filters';
import { setApiKey, setSecretKey, setShop } from './otpClient';
import { loginUiPages, otpPages } from './pages';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** `fromResend` asks for another code. */
    ZIVEVE_REQUEST_EMAIL_OTP: { fromResend?: unknown };
    ZIVEVE_VERIFY_EMAIL_OTP: object;
    ZIVEVE_DEBUG_SIGNUP: object;
    ZIVEVE_UPDATE_USER: { params: UpdateParams };
  }
}

const id = 'ziveve-simple-otp';

/** Lets shoppers log in, or open an account, with a code that goes to their phone or e-mail address. */
export const zivevePlugin: PluginRecord<typeof id> = {
  id,
  name: 'Ziveve-simple-otp',
  activate(entry = { id }) {
    const settings = entry?.settings ?? {};
    setShop(settings.shop_name);
    setApiKey(settings.api_key);
    setSecretKey(settings.api_secret);
    pages.registerPages({ ...otpPages, ...(settings.use_login_ui === true && loginUiPages) });
    actions.registerActions({
      CUSTOM_REQUEST_OTP: ZIVEVE_REQUEST_MOBILE_OTP,
      CUSTOM_VERIFY_OTP: ZIVEVE_VERIFY_MOBILE_OTP,
      ZIVEVE_REQUEST_EMAIL_OTP,
      ZIVEVE_VERIFY_EMAIL_OTP,
      ZIVEVE_DEBUG_SIGNUP,
      ZIVEVE_UPDATE_USER,
    });
    activateFilters(entry);
    activateEmailAuthFilters(entry);
  },
  blocks: {
    'plovista/otp-resend-button': () => OtpResendButton,
    'plovista/otp-login': () => OtpLogin,
    'plovista/account_details': () => AccountDetails,
  },
};
