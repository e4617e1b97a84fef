import { withFilesAt } from '@plovista/core/appSettings/shopFiles';
import type { RemoteAppConfig, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { openCollection, openPage } from '../../shop/actions';
import { plugins as builtInPlugins } from '../../shop/plugins';
import { metafields } from '../../shop/plugins/metafields';
import { theme } from '../../shop/theme';
import { bundleAt } from './bundles';
import { clothList } from './cloths';
import { couponList } from './coupons';
import { chosenPlugins, withFurtherPlugins } from './furtherPlugins';
import { chosenLook, type Look } from './looks';
import { type Desk, deskAt } from './page';
import { serverActions } from './serverActions';

/** Where the demo shop's settings differ from those that the build was made with, by plug-in id. */
const demoSettings: Record<string, UnknownRecord> = {
  shopify: {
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

/** Without the retailer's theme the home page is "home". */
const plainHome = { show_custom_home_page: '0', custom_home_page_id: '' };

const furtherPlugins = chosenPlugins();

/** In the order in which the app activates them. */
const plugins = (desk: Desk, look?: Look) => [
  ...Object.entries(builtInPlugins).map(([id, settings]) => ({
    id,
    settings: {
      ...settings,
      ...demoSettings[id],
      ...(id === 'shopify' && look && !look.retailer && { ...plainHome, ...look.settings }),
    },
  })),
  appFiles(desk),
];

/** Data that pages load from the configuration itself. */
const localData = (data: unknown) => ({ source: 'LocalJSON', config: { JsonData: JSON.stringify(data) } });

/** What the app loads at each start. */
export function configuration(origin: string): RemoteAppConfig {
  const desk = deskAt(origin);
  const look = chosenLook();
  const config: RemoteAppConfig = {
    projectId: shop.projectId,
    plugins: withFurtherPlugins(plugins(desk, look), furtherPlugins, origin),
    theme: look && !look.retailer ? look.theme : themeAt(desk, look?.retailer),
    datasources: {
      shopify: {
        source: 'shopify',
        config: { baseUrl: `https://${shop.storeDomain}`, accessToken: shop.storefrontToken },
      },
      savedProducts: { source: 'LocalStorage', config: { key: 'saved-products' } },
      'demo-cloths': localData(clothList(desk)),
      'demo-coupons': localData(couponList()),
      'demo-nothing': localData([]),
    },
    actions: serverActions,
    remoteBundle: { enabled: true, bundleId: 'cloth-swiper', ...bundleAt(origin, 'cloth-swiper.js') },
    config: {},
  };
  return withFilesAt(`${origin}/shopify`, config);
}
