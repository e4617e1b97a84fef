import type { UnknownRecord } from '@plovista/core/types';
import { injection } from '../../shop/plugins/injectBlocks';
import { injections } from './injections';

/** How the shop's plug-ins differ in the looks without the retailer's theme. */
export const plainShop = {
  /** The default pages show nothing of theirs, or it beside their own. `PLUGINS` brings them back. */
  without: [
    'searchtap',
    'boostcommerce',
    'wishlist-plus',
    'go-kwik-checkout',
    // It lies over the home page.
    'in-app-notification-modal',
  ],
  /** With their settings in `furtherPlugins.ts`. */
  added: ['custom-size-chart'],
  /** What changes of the others' settings, by plug-in id. */
  settings: {
    'plovista-inject-blocks': {
      block_list: [...injections, injection('Earlier searches', true, 'searchPage', '0', 'earlier-searches')],
    },
    // Without that theme the home page is "home".
    shopify: { show_custom_home_page: '0', custom_home_page_id: '' },
    // The default page of a product shows neither by itself.
    'judgeme-reviews': {
      show_judgeme_review_native: '1',
      force_inject_judgeme_reviews_button_in_pdp: '1',
      judgeme_reviews_button_in_pdp_block_index: '13',
    },
    'plovista-recently-viewed': {
      hide_recently_viewed_in_pdp: false,
      hide_title_block_of_recently_viewed_in_pdp: false,
    },
  } as Record<string, UnknownRecord>,
};
