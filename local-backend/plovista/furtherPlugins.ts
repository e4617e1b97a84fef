/*
 * Lets whoever starts the backend add plug-ins to the shop's list by name. The names are first
 * checked against a table of functions that make settings; later those functions are called with
 * the backend's origin, as some settings hold addresses below it. The result is merged into the
 * existing list, where an added plug-in pushes out its namesake and the one it replaces.
 */
import type { PluginSettingsRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { plugins as shopPlugins } from '../../shop/plugins';
import { boostcommerce, searchtap } from '../../shop/plugins/search';
import { bagPlugins } from './bagPlugins';
import { extensionSettings } from './extensionSettings';
import { filterMappings } from './filterMappings';
import { productPlugins } from './productPlugins';
import { signed } from './signing';
import { xenoSettings } from './xenoSettings';

/** Plug-ins of the app that this shop's own list lacks, with settings to try them out. */
const further: Record<string, (origin: string) => UnknownRecord> = {
  'google-login': () => ({}),
  'facebook-login': () => ({}),
  'firebase-otp-login': () => ({}),
  'custom-otp-login': () => ({}),
  growave: () => ({}),
  ...productPlugins,
  ...bagPlugins,
  'plovista-intercept-analytics': (origin) => ({
    intercept_url: `${origin}/events/intercepted`,
    enable_events: true,
  }),
  'plovista-functions': () => ({
    plovista_functions: [{ type: 'validate-checkout', ...signed('return await input') }],
  }),
  'firebase-remote-config': () => ({}),
  'plovista-platform-demo': () => ({}),
  'search-history': () => ({}),
  'advanced-filter-customization': () => filterMappings,
  gumstack: (origin) => ({ url: `${origin}/plovista/web/video-call` }),
  searchtap: () => searchtap,
  boostcommerce: () => boostcommerce,
  'wishlist-plus': () => ({ ...shopPlugins['wishlist-plus'] }),
  'go-kwik-checkout': () => ({ ...shopPlugins['go-kwik-checkout'] }),
  'in-app-notification-modal': () => ({ ...extensionSettings['in-app-notification-modal'] }),
  'plovista-shopify-wishlist': () => ({}),
  'judgeme-reviews': () => ({
    shop: shop.storeDomain,
    public_token: shop.reviewsToken,
    add_review_page_in_webview: true,
    force_inject_judgeme_reviews_button_in_pdp: '1',
    judgeme_reviews_button_in_pdp_block_index: '12',
  }),
  'loox-reviews': () => ({ loox_id: 'halvorn', shop: shop.storeDomain }),
  'stamped-reviews': () => ({
    enable_block_in_pdp: '1',
    shop: shop.storeDomain,
    public_key: shop.reviewsToken,
  }),
  'cm-commerce': () => ({ shop: shop.storeDomain }),
  'dovur-eziv': () => ({ shopifyStore: shop.storeDomain }),
  orderify: () => ({}),
  'shopify-order-customize': () => ({ track_url: 'https://track.halvorn.example/{{order.orderNumber}}' }),
  loyaltylion: () => ({ enable_auto_inject_widgets: '1' }),
  xeno: xenoSettings,
  'sezzle-in': () => ({}),
  'sesami-booking': () => ({ shopId: 'halvorn' }),
  qwickcilver: () => ({}),
  'insta-feed': () => ({}),
  'ordersify-product-alerts': () => ({}),
  'plovista-language-parser': () => ({
    language: [
      { languageCode: 'en', translation: [{ key: 'Add to Cart', value: 'Into the bag' }] },
      { languageCode: 'hi', translation: [{ key: 'Add to Cart', value: 'बैग में डालें' }] },
    ],
  }),
};

/** What takes another's place: of two that answer a sign-in the first one gets it, of two that answer a search the last. */
const replaced: Record<string, string> = {
  growave: 'shopify_multipass',
  searchtap: 'boostcommerce',
  'loox-reviews': 'judgeme-reviews',
  'stamped-reviews': 'judgeme-reviews',
  'cm-commerce': 'judgeme-reviews',
};

/** The plug-ins that the backend was started with: `PLUGINS=google-login,growave npm start`. */
export function chosenPlugins(names: string = process.env.PLUGINS ?? ''): string[] {
  // Commas and white space both separate. The filter drops the empty strings that an unset
  // variable or a trailing comma leaves, so no names give an empty list.
  const ids = names.split(/[\s,]+/).filter(Boolean);
  // `hasOwn` keeps inherited names such as "toString" from passing as plug-ins.
  const unknown = ids.find((id) => !Object.hasOwn(further, id));
  // Only the first unknown name is reported. Testing for truth is enough, as empty names are
  // already gone.
  if (unknown)
    throw new Error(`There is no plug-in "${unknown}". There are ${Object.keys(further).join(', ')}.`);
  // Order and duplicates stay as typed.
  return ids;
}

/**
 * Ids are not checked here: one that the table lacks is still added, with undefined settings.
 */
export function withFurtherPlugins(
  plugins: PluginSettingsRecord[],
  ids: string[],
  origin: string,
): PluginSettingsRecord[] {
  // "growave" gives "growave" and "shopify_multipass". An id that replaces nothing adds undefined,
  // which equals no plug-in's id.
  const gone = ids.flatMap((id) => [id, replaced[id]]);
  // The set keeps the first of equal ids. The configuration puts "search-history" in front each
  // time, so choosing it as well must not add it twice.
  const added = [...new Set(ids)].map((id) => ({ id, settings: further[id]?.(origin) }));
  // Added plug-ins come last, and the order is that of activation. One already on the list thus
  // moves to the end and takes its settings from the table alone. Only the given list is filtered,
  // so two chosen ids both stay, even if one replaces the other.
  return [...plugins.filter(({ id }) => !gone.includes(id)), ...added];
}
