import type { PluginRecord } from '@plovista/core/types';
import { customOtpLogin } from './custom-otp-login/customOtpLogin';
import { facebookLogin } from './facebook-login/facebookLogin';
import { firebaseAnalytics } from './firebase-analytics/firebaseAnalytics';
import { firebaseCrashlytics } from './firebase-crashlytics/firebaseCrashlytics';
import { firebaseOtpLogin } from './firebase-otp-login/firebaseOtpLogin';
import { googleLogin } from './google-login/googleLogin';
import { plovistaAnalytics } from './plovista-analytics/plovistaAnalytics';
import { interceptAnalytics } from './plovista-intercept-analytics/interceptAnalytics';
import { plovistaUiLib } from './plovista-ui-lib/plovistaUiLib';

/** The platform's own plug-ins. They come after the base list, and replace what has the same id there. */
export const mainPlugins: PluginRecord[] = [
  firebaseAnalytics,
  googleLogin,
  facebookLogin,
  plovistaUiLib,
  customOtpLogin,
  plovistaAnalytics,
  firebaseOtpLogin,
  interceptAnalytics,
  firebaseCrashlytics,
];
