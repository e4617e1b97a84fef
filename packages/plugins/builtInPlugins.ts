import type { PluginRecord } from '@plovista/core/types';
import { filterCustomization } from './advanced-filter-customization/filterCustomization';
import { advancedStyles } from './advanced-styles/advancedStyles';
import { appCouponsList } from './app-coupons-list/appCouponsList';
import { appExclusivePricing } from './app-exclusive-pricing/appExclusivePricing';
import { appOnlyCoupons } from './app-only-coupons/appOnlyCoupons';
import { appPermissions } from './app-permissions/appPermissions';
import { trackingTransparency } from './apple-tracking-transparency-v2/trackingTransparency';
import { customOtpLogin } from './custom-otp-login/customOtpLogin';
import { customSizeChart } from './custom-size-chart/customSizeChart';
import { customProjectPlugins } from './customProjectPlugins';
import { deepLinking } from './deep-linking/deepLinking';
import { duvuzCoupons } from './duvuz-coupon-discount/duvuzCoupons';
import { facebookLogin } from './facebook-login/facebookLogin';
import { facebookSdk } from './facebook-sdk/facebookSdk';
import { firebaseAnalytics } from './firebase-analytics/firebaseAnalytics';
import { firebaseCrashlytics } from './firebase-crashlytics/firebaseCrashlytics';
import { firebaseOtpLogin } from './firebase-otp-login/firebaseOtpLogin';
import { firebaseRemoteConfig } from './firebase-remote-config/firebaseRemoteConfig';
import { googleLogin } from './google-login/googleLogin';
import { gumstack } from './gumstack/gumstack';
import { inAppReview } from './in-app-review/inAppReview';
import { nosto } from './nosto/nosto';
import { orderify } from './orderify/orderify';
import { plovistaAnalytics } from './plovista-analytics/plovistaAnalytics';
import { buyXGetYPlugin } from './plovista-buy-x-get-y/buyXGetY';
import { currencySwitcher } from './plovista-currency-switcher/currencySwitcher';
import { developerMode } from './plovista-developer-mode/developerMode';
import { freeGift } from './plovista-free-gift/freeGift';
import { deliveredFunctions } from './plovista-functions/plovistaFunctions';
import { injectBlocks } from './plovista-inject-blocks/injectBlocks';
import { interceptAnalytics } from './plovista-intercept-analytics/interceptAnalytics';
import { languageParser } from './plovista-language-parser/languageParser';
import { platformDemo } from './plovista-platform-demo/platformDemo';
import { recentlyViewed } from './plovista-recently-viewed/recentlyViewed';
import { cartLimit } from './plovista-shopify-cart-limit/cartLimit';
import { shopifyWishlist } from './plovista-shopify-wishlist/shopifyWishlist';
import { plovistaUiLib } from './plovista-ui-lib/plovistaUiLib';
import { upsell } from './plovista-upsell/upsell';
import { productBadges } from './product-badges/productBadges';
import { productExtraFields } from './product-extra-fields/productExtraFields';
import { qwickcilver } from './qwickcilver/qwickcilver';
import { searchHistoryPlugin } from './search-history/searchHistoryPlugin';
import { sesamiBooking } from './sesami-booking/sesamiBooking';
import { customVariations } from './shopify-custom-variations/customVariations';
import { orderCustomize } from './shopify-order-customize/orderCustomize';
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
  deepLinking,
  appPermissions,
  gumstack,
  filterCustomization,
  recentlyViewed,
  currencySwitcher,
  customSizeChart,
  productBadges,
  appExclusivePricing,
  productExtraFields,
  customVariations,
  upsell,
  nosto,
  shopifyWishlist,
  orderCustomize,
  sesamiBooking,
  qwickcilver,
  orderify,
  freeGift,
  cartLimit,
  buyXGetYPlugin,
  appCouponsList,
  appOnlyCoupons,
  duvuzCoupons,
];
