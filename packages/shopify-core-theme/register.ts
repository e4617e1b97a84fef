import { SWIPE_NAVIGATION_PAGE_TYPE } from '@plovista/app/swipe/SwipeNavigationScreen';
import { addFilter } from '@plovista/core/hooks/bus';
import { registerTheme } from '@plovista/core/plugins/themes';
import { blocks } from '@plovista/core/registries/blocks';
import { customPages } from '@plovista/core/registries/customPages';
import { pages } from '@plovista/core/registries/pages';
import { coreThemeBlocks } from './blocks';
import { coreThemePages } from './pages';
import { ProductNavigatorPage } from './swipe/ProductNavigatorPage';
import { tervoltTheme } from './tervolt/tervoltTheme';
import { trackProductListView } from './trackProductListView';

/** The shop's default look. It holds whichever theme the configuration names, where that one has nothing of its own. */
export function registerCoreTheme(): void {
  pages.registerPages(coreThemePages);
  blocks.registerBlocks(coreThemeBlocks);
  for (const hook of [
    'shopify-custom-product-response-analytics',
    'shopify-custom-collection-response',
  ] as const) {
    addFilter(hook, 'analytics-product-list', trackProductListView);
  }
  customPages.registerPage({
    name: 'product-swipe-navigator',
    page: ProductNavigatorPage,
    type: SWIPE_NAVIGATION_PAGE_TYPE,
  });
  registerTheme(tervoltTheme);
}
