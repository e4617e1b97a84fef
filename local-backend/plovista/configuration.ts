import { withFilesAt } from '@plovista/core/appSettings/shopFiles';
import type { ExtensionId, ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { PluginSettingsRecord, RemoteAppConfig, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { openCollection, openPage } from '../../shop/actions';
import { plugins as builtInPlugins } from '../../shop/plugins';
import { metafields } from '../../shop/plugins/metafields';
import { theme } from '../../shop/theme';
import { chatLinkAt } from '../chat';
import { bundleAt } from './bundles';
import { clothList } from './cloths';
import { couponList } from './coupons';
import { extensionSettings } from './extensionSettings';
import { chosenPlugins, withFurtherPlugins } from './furtherPlugins';
import { injections } from './injections';
import { chosenLook, type Look } from './looks';
import { type Desk, deskAt } from './page';
import { plainShop } from './plainShop';
import { serverActions } from './serverActions';

/** Where the demo shop's settings differ from those that the build was made with, by plug-in id. */
const demoSettings: Partial<ExtensionSettings> = {
  ...extensionSettings,
  'plovista-inject-blocks': { block_list: injections },
  shopify: {
    shopifyStoreDomain: shop.storeDomain,
    // Nobody gets more of a size than there is of it.
    enable_variant_level_quantity_check: true,
    enable_native_thankyou_page: true,
    enable_pdp_video_media: true,
    enable_buynow_in_pdp: '1',
    show_apply_coupon: '1',
    show_order_notes: '1',
    show_language_in_mainmenu: '1',
  },
  'meta-fields-v2': {
    PRODUCT: [
      ...metafields.PRODUCT,
      { namespace: 'reviews', key: 'rating' },
      { namespace: 'reviews', key: 'rating_count' },
    ],
  },
};

/** With pictures that the retailer puts between the products of a collection, and a web page that is there. */
const themeAt = ({ origin, picture }: Desk, changes?: UnknownRecord) => {
  const size = { width: 1200, height: 1000 };
  const [, ...celebrityBanners] = theme.settings.celebrity_collection_banner;
  return {
    ...theme,
    settings: {
      ...theme.settings,
      membership_terms_and_conditions_url: `${origin}/shopify/pages/terms-conditions`,
      about_us_whatsapp_url: chatLinkAt(origin),
      contact_us_whatsapp_url: chatLinkAt(origin),
      appointment_whatsapp_url: chatLinkAt(origin),
      appointment_contact_number: shop.contact.phone,
      travelling_stylist_banner: [
        { image: picture('tools', size), action: openPage('visit', 'A tailor at your door') },
      ],
      celebrity_collection_banner: [
        {
          image: picture('atelier', size),
          action: openCollection(shop.catalogue.celebrityLooks, 'As Worn By'),
        },
        ...celebrityBanners,
      ],
      ...changes,
    },
  };
};

/** Pictures that take the place of those that came with the app. */
const appFiles = ({ picture }: Desk) => ({
  id: 'plovista-files',
  settings: {
    images: [
      { key: 'APP_TITLE_IMAGE_LIGHT', media: picture('logo') },
      { key: 'APP_TITLE_IMAGE_DARK', media: picture('logo', { tone: 'white' }) },
    ],
  },
});

// A name that is unknown ends the start, and not the first request.
chosenPlugins();

/** In the order in which the app activates them. */
function plugins(desk: Desk, look?: Look): PluginSettingsRecord[] {
  const plain = look && !look.retailer ? plainShop : undefined;
  const own = Object.entries(builtInPlugins)
    .filter(([id]) => !plain?.without.includes(id))
    .map(([id, settings]) => ({
      id,
      settings: {
        ...settings,
        ...demoSettings[id as ExtensionId],
        ...plain?.settings[id],
        ...(id === 'shopify' && look?.settings),
      },
    }));
  const added = ['search-history', ...(plain?.added ?? []), ...chosenPlugins()];
  return withFurtherPlugins([...own, appFiles(desk), couponList], added, desk.origin);
}

/** Data that pages load from the configuration itself. */
const localData = (data: unknown) => ({ source: 'LocalJSON', config: { JsonData: JSON.stringify(data) } });

/** What the app loads at each start. */
export function configuration(origin: string): RemoteAppConfig {
  const desk = deskAt(origin);
  const look = chosenLook();
  const config: RemoteAppConfig = {
    projectId: shop.projectId,
    plugins: plugins(desk, look),
    theme: look && !look.retailer ? look.theme : themeAt(desk, look?.retailer),
    datasources: {
      shopify: {
        source: 'shopify',
        config: { baseUrl: `https://${shop.storeDomain}`, accessToken: shop.storefrontToken },
      },
      savedProducts: { source: 'LocalStorage', config: { key: 'saved-products' } },
      'insta-feed': { source: 'InstaFeedDataSource', config: { websiteURL: shop.webDomain } },
      'demo-cloths': localData(clothList(desk)),
      'demo-nothing': localData([]),
    },
    actions: serverActions,
    remoteBundle: { enabled: true, bundleId: 'cloth-swiper', ...bundleAt(origin, 'cloth-swiper.js') },
    config: {},
  };
  return withFilesAt(`${origin}/shopify`, config);
}
