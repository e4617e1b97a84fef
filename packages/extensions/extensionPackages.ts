import type { PluginRecord } from '@plovista/core/types';
import { boostCommerce } from './boostcommerce/boostCommerce';
import { curatedCombinations } from './curated-combinations/curatedCombinations';
import { goKwikCheckout } from './go-kwik-checkout/goKwikCheckout';
import { pageExtensions } from './pageExtensions';
import { klaviyoPlugin } from './plugin-klaviyo/klaviyoPlugin';
import { uxcam } from './plugin-uxcam/uxcam';
import { productBundles } from './product-bundles/productBundles';
import { searchTap } from './searchtap/searchTap';
import { wishlistPlus } from './wishlist-plus/wishlistPlus';
import { zivevePlugin } from './ziveve-simple-otp/zivevePlugin';

/** Plug-ins that stand on the themes and the shop's pages, in the order in which they are made known. */
export const extensionPackages: PluginRecord[] = [
  zivevePlugin,
  uxcam,
  klaviyoPlugin,
  searchTap,
  boostCommerce,
  wishlistPlus,
  curatedCombinations,
  productBundles,
  goKwikCheckout,
  ...pageExtensions,
];
