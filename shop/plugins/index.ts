/*
 * Gathers the settings of the app's plug-ins into one record, keyed by plug-in id. Larger groups
 * come from the neighbouring modules, keys and addresses from `shop.json`, and the rest is written
 * out here; the retailer's own entry has a key made from the project's id. `unread` wraps single
 * fields in some entries and whole entries in others, and its result is spread into the record
 * around it. In such a spread a later key replaces an earlier one of the same name, so an id
 * should appear once. The values must stay plain data, since the record is also sent as JSON.
 */
import type { BuildSettings } from '@plovista/core/appSettings/BuildSettings';
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import shop from '../../shop.json';
import { image } from '../media';
import { orderModule } from '../orderModule';
import { themeTag } from '../theme';
import { advancedStyles } from './advancedStyles';
import { deepLinking } from './deepLinking';
import { injectBlocks } from './injectBlocks';
import { metafields } from './metafields';
import { boostcommerce, searchtap } from './search';
import { shopify } from './shopify';
import { unread } from './unread';

/**
 * Both force-update entries spread these links, so they point to the same store pages. Their
 * minimum versions are kept apart: 1097 for iOS and 1361 for Android in `app-force-update`, but
 * 681 and 889 in `app-force-update-from-server`. Raising one pair leaves the other as it is, so
 * look at both when a version is to be retired.
 */
const storeLinks = { ios_app_link: shop.iosAppLink, android_app_link: shop.androidAppLink };

/**
 * The id is put behind the fixed prefix, so 'sticky-slider' with '0.1.4' gives a package name that
 * ends in `extension-sticky-slider`, at that version. The id names the package and not the
 * settings entry: the key in `plugins` is written separately, and the two need not be equal. The
 * version is passed on unchecked, and may be a word such as 'latest' as well as a number. Entries
 * with settings of their own spread the result beside them, while `blank` adds only its mark.
 */
const extensionPackage = (id: string, version: string) =>
  unread({ package: { name: `@plovista/extension-${id}`, version } });

/** An extension package that is configured without settings. */
const blank = (id: string, version: string) => ({
  ...extensionPackage(id, version),
  ...unread({ __blank: true }),
});

/**
 * Only `${…}` is filled in by the template literal, so `{{amount}}` stays in the text for whoever
 * formats a price: the symbol '₹' gives '₹{{amount}}'. The rates are stated against the rupee,
 * which has 1 and is the default currency. With 75 for the dollar, 1500 rupees come to 20 dollars,
 * so a new currency needs its worth in rupees and not the inverse. Code, name and symbol are three
 * strings in a row, and the type checker won't notice if two are swapped.
 */
const currency = (
  currency_code: string,
  currency_name: string,
  currency_symbol: string,
  conversion_rate: number,
) => ({
  moneyFormat: `${currency_symbol}{{amount}}`,
  currency_code,
  currency_name,
  conversion_rate,
  currency_symbol,
});

/** The retailer's own. */
const retailer = {
  pdp_webview_theme_id: '',
  hvn_esimated_shipping_days: '12',
  ...orderModule,
  vantrel_esimated_shipping_days: '12',
  lumivo_esimated_shipping_days: '2',
  ardence_esimated_shipping_days: '2',
  ...unread({ store_url: `https://${shop.storeDomain}` }),
} satisfies ExtensionSettings[`halvorn-${string}`];

/** The settings of every configured plug-in, by its id, as they stood when the build was made. */
export const plugins: Partial<ExtensionSettings & BuildSettings> = {
  shopify_multipass: {},
  searchtap,
  shopify,
  'advanced-styles': advancedStyles,
  'app-force-update': {
    ...storeLinks,
    force_update_ios: true,
    force_update_android: true,
    ios_minimum_app_version_required: '1097',
    android_minimum_app_version_required: '1361',
    ...unread({
      override_app_config: false,
      force_update_in_app_page: false,
      disable_for_other_template_generations: false,
    }),
  },
  'deep-linking': deepLinking,
  'plovista-currency-switcher': {
    currency: {
      currency_list: [
        currency('USD', 'U S dollar', '$', 75),
        currency('INR', 'Indian rupee', '₹', 1),
        currency('AED', 'AED UAE', 'AED', 21),
      ],
      default_currency_code: 'INR',
    },
    ...unread({ show_zero: '0' }),
  },
  'plovista-recently-viewed': {
    limit: '10',
    hide_recently_viewed_in_pdp: true,
    hide_title_block_of_recently_viewed_in_pdp: true,
  },
  [`halvorn-${shop.projectId}`]: retailer,
  'facebook-sdk': unread({ app_id: shop.facebook.appId, client_id: shop.facebook.clientToken }),
  'meta-fields-v2': metafields,
  'ziveve-simple-otp': {
    ...extensionPackage('ziveve-simply-otp', '0.1.18'),
    api_key: shop.otp.key,
    shop_name: shop.storeDomain,
    api_secret: shop.otp.secret,
    use_login_ui: false,
    total_otp_digit_count: '6',
    phone_number_digit_count: '10',
  },
  'in-app-review': {
    max_try: '4',
    trigger_when: 'orderComplete',
    trigger_delay: '2500',
    ask_for_review: true,
  },
  ...unread({
    'plovista-themes': { custom_theme: true, custom_theme_id: themeTag },
    'dashboard-feature-flags': {},
  }),
  'plovista-inject-blocks': injectBlocks,
  'custom-font': {
    ui_kit_custom_fonts_regular_name: 'Helvetica',
    ui_kit_custom_fonts_medium_name: 'Helvetica',
    ui_kit_custom_fonts_bold_name: 'Helvetica-Bold',
  },
  'app-settings': {
    app_force_login: true,
    enable_onboarding_screen: true,
    hide_menu_button: true,
    enable_custom_splash: false,
    hide_drawer_menu: true,
    disable_drawer_gesture: false,
    drawer_open_from_right: false,
    centeredToolbarTitle: false,
    enable_top_bar_handler: true,
    enable_bottom_bar_handler: false,
    enable_header_icon_handler: false,
    global_disable_fast_image: false,
    block_specific_fast_image: [],
    image_switcher_debug_mode: false,
    disable_webview_hardaware_accelaration: false,
    ...unread({
      disable_safe_area_view: false,
      enable_secure_storage: false,
      enable_deeplink_timeout: false,
      enable_scroll_percentage: false,
      disable_deeplink_fallback: false,
    }),
  },
  'app-permissions': {
    permissions: [
      {
        permission: 'location',
        permission_desciption: 'We need access to your location to show you nearby Our stores',
      },
    ],
  },
  'apple-tracking-transparency-v2': {
    message:
      'This identifier will be used to collect Crash Data and in-app activity in order to improve functionalities and user engagement',
  },
  ...unread({
    'app-force-update-from-server': {
      ...storeLinks,
      force_update_ios: true,
      force_update_android: true,
      override_app_config: true,
      force_update_in_app_page: true,
      ios_minimum_app_version_required: '681',
      android_minimum_app_version_required: '889',
      disable_for_other_template_generations: false,
      disable_native_force_update_banner: false,
    },
  }),
  'plugin-uxcam': {
    ...extensionPackage('plugin-uxcam', '0.1.0'),
    apiKey: shop.sessionRecordingKey,
    enableIOSScreenRecording: true,
    enableAutoScreenNameTagging: false,
    enableImprovedScreenCapture: true,
  },
  'judgeme-reviews': {
    shop: shop.storeDomain,
    public_token: shop.reviewsToken,
    add_review_page_in_webview: false,
    show_judgeme_review_native: '0',
    force_inject_judgeme_reviews_button_in_pdp: '0',
    ...unread({ judgeme_ui: '1' }),
  },
  'plovista-developer-mode': {},
  klaviyo: {},
  ...unread({ 'plovista-block-analytics': {} }),
  'plovista-analytics': {},
  'firebase-analytics': {},
  'app-branding': {
    ...unread({
      adaptive_icon_background: '#000000',
      adaptive_icon_foreground_image: image('app-icon', 512, 512),
    }),
  },
  'plugin-klaviyo': {
    ...extensionPackage('plugin-klaviyo', '0.2.25'),
    publicAPIKey: shop.klaviyoKey,
    blackListedEvents: ['collection_view', 'plovista_block_click', 'screen_view', 'select_item'].map(
      (eventName) => ({ eventName }),
    ),
  },
  ...unread({ 'build-properties': { ios_application_queries_schemes: ['youtube', 'vnd.youtube'] } }),
  boostcommerce,
  'wishlist-plus': {
    ...extensionPackage('wishlist-plus', '0.1.14'),
    pid: shop.wishlist.storeId,
    api_key: shop.wishlist.key,
    swym_api_endpoint: shop.wishlist.url,
  },
  'plovista-performance': unread({ disable_blockscreen_is_mount_check: true }),
  'product-bundles': blank('product-bundles', '0.1.9'),
  'curated-combinations': blank('curated-combinations', '0.1.3'),
  'home-float-button': blank('home-float-button', '0.1.2'),
  'countdown-timer': blank('countdown-timer', 'latest'),
  'sticky-slider': blank('sticky-slider', '0.1.4'),
  'wishlist-product-scroller': blank('wishlist-product-scroller', '0.1.2'),
  'reorder-items': blank('reorder-items', '0.1.3'),
  'cart-progress-bar': blank('cart-progress-bar', '0.1.8'),
  'in-app-notification-modal': blank('in-app-notification-modal', '0.1.3'),
  'pdp-bundle': blank('pdp-bundle', '0.1.10'),
  'go-kwik-checkout': blank('go-kwik-checkout', '0.1.41'),
};
