import type { PluginRecord } from '@plovista/core/types';
import { advancedStyles } from './advanced-styles/advancedStyles';
import { trackingTransparency } from './apple-tracking-transparency-v2/trackingTransparency';
import { customOtpLogin } from './custom-otp-login/customOtpLogin';
import { customProjectPlugins } from './customProjectPlugins';
import { facebookLogin } from './facebook-login/facebookLogin';
import { facebookSdk } from './facebook-sdk/facebookSdk';
import { firebaseAnalytics } from './firebase-analytics/firebaseAnalytics';
import { firebaseCrashlytics } from './firebase-crashlytics/firebaseCrashlytics';
import { firebaseOtpLogin } from './firebase-otp-login/firebaseOtpLogin';
import { firebaseRemoteConfig } from './firebase-remote-config/firebaseRemoteConfig';
import { googleLogin } from './google-login/googleLogin';
import { inAppReview } from './in-app-review/inAppReview';
import { plovistaAnalytics } from './plovista-analytics/plovistaAnalytics';
import { developerMode } from './plovista-developer-mode/developerMode';
import { deliveredFunctions } from './plovista-functions/plovistaFunctions';
import { injectBlocks } from './plovista-inject-blocks/injectBlocks';
import { interceptAnalytics } from './plovista-intercept-analytics/interceptAnalytics';
import { languageParser } from './plovista-language-parser/languageParser';
import { platformDemo } from './plovista-platform-demo/platformDemo';
import { plovistaUiLib } from './plovista-ui-lib/plovistaUiLib';
import { searchHistoryPlugin } from './search-history/searchHistoryPlugin';
import { klaviyo, plovistaWorkflow, wigzo } from './silentPlugins';

/** The platform's own plug-ins. They come after the base list, and replace what has the same id there. */
export const builtInPlugins: PluginRecord[] = [
  firebaseAnalytics,
  developerMode,
  googleLogin,
  facebookLogin,
  plovistaWorkflow,
  ...customProjectPlugins,
  plovistaUiLib,
  customOtpLogin,
  facebookSdk,
  plovistaAnalytics,
  firebaseOtpLogin,
  platformDemo,
  trackingTransparency,
  klaviyo,
  wigzo,
  inAppReview,
  firebaseRemoteConfig,
  deliveredFunctions,
  interceptAnalytics,
  firebaseCrashlytics,
  injectBlocks,
  advancedStyles,
  languageParser,
  searchHistoryPlugin,
];
