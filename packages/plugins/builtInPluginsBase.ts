import type { PluginRecord } from '@plovista/core/types';
import { appForceUpdate } from './app-force-update/appForceUpdate';
import { cmCommerce } from './cm-commerce/cmCommerce';
import { orderEase } from './dovur-eziv/orderEase';
import { growave } from './growave/growave';
import { instaFeed } from './insta-feed/instaFeed';
import { judgemeReviews } from './judgeme-reviews/judgemeReviews';
import { looxReviews } from './loox-reviews/looxReviews';
import { loyaltyLion } from './loyaltylion/loyaltyLion';
import { metaFields } from './meta-fields/metaFields';
import { metaFieldsV2 } from './meta-fields-v2/metaFieldsV2';
import { productAlerts } from './ordersify-product-alerts/productAlerts';
import { sezzleIn } from './sezzle-in/sezzleIn';
import { shopifyMultipass } from './shopify_multipass/shopifyMultipass';
import { stampedReviews } from './stamped-reviews/stampedReviews';
import { xeno } from './xeno/xeno';

/** The shop's services: reviews, logins, offers. Of two with the same id, the later one counts. */
export const builtInPluginsBase: PluginRecord[] = [
  metaFields,
  metaFieldsV2,
  growave,
  shopifyMultipass,
  appForceUpdate,
  judgemeReviews,
  looxReviews,
  stampedReviews,
  cmCommerce,
  loyaltyLion,
  orderEase,
  sezzleIn,
  instaFeed,
  productAlerts,
  xeno,
];
