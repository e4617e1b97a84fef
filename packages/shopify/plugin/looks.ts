import { addFilterByName } from '@plovista/core/hooks/bus';
import type { FilterName } from '@plovista/core/hooks/points';
import type { ShopifySettings } from './settings';

interface Look {
  /** Screens ask it how to draw something. */
  filter: FilterName;
  setting: keyof ShopifySettings;
  /** The answer where the shop has set nothing. Without one, what the screen would do anyway. */
  otherwise?: unknown;
  /** The setting that switches the answer on. */
  switchedBy?: keyof ShopifySettings;
  namespace?: string;
}

const ratio = { switchedBy: 'enable_custom_image_ratio_for_products', namespace: 'product-image' } as const;

/** How product lists and other screens look, as the shop has set it. */
const looks: Look[] = [
  {
    filter: 'grid-use-flashlist',
    setting: 'use_flashlist_for_grid',
    otherwise: false,
    namespace: 'custom-shopify-grid-list',
  },
  { filter: 'product-grid-image-ratio', setting: 'custom_image_ratio', ...ratio },
  { filter: 'product-grid-image-resize-mode', setting: 'image_resize_mode_for_products', ...ratio },
  {
    filter: 'pdp-image-ratio',
    setting: 'custom_image_ratio_pdp',
    switchedBy: 'enable_custom_image_ratio_for_pdp_products',
    namespace: 'product-image',
  },
  { filter: 'product-list-type', setting: 'productListDesign', otherwise: 'type-1' },
  { filter: 'product-grid-cta-button', setting: 'productGridCtaButton', otherwise: 'none' },
  { filter: 'product-grid-cta-button-color', setting: 'productGridCtaButtonColor', otherwise: '#000000' },
  {
    filter: 'product-grid-cta-button-text-color',
    setting: 'productGridCtaButtonTextColor',
    otherwise: '#ffffff',
  },
  {
    filter: 'zoomable-image-background-color',
    setting: 'zoomableImageBackgroundColor',
    otherwise: '#000000',
  },
  {
    filter: 'show-product-vendor-name-in-product-list',
    setting: 'showProductVendorNameInProductList',
    otherwise: false,
  },
  { filter: 'disable_plp_variation_display', setting: 'disable_plp_variation_display', otherwise: false },
  {
    filter: 'show-product-options-in-stacked-style',
    setting: 'showProductOptionsInStackedStyle',
    otherwise: false,
  },
  {
    filter: 'nav-menu-type',
    setting: 'navMenuTypeDesign',
    otherwise: 'type-1',
    namespace: 'custom-nav-menu-type',
  },
];

export function addLooks(settings: ShopifySettings): void {
  for (const { filter, setting, otherwise, switchedBy, namespace = 'custom-shopify-type' } of looks) {
    if (switchedBy && !settings[switchedBy]) continue;
    addFilterByName(filter, namespace, (given: unknown) => settings[setting] || (otherwise ?? given));
  }
}
