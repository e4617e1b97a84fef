/*
 * Maps the id of a plug-in to a function that makes its settings from the origin. The size chart
 * alone uses the origin; its address is encoded whole, so the braces of its placeholder become
 * "%7B%7B" and "%7D%7D". Placeholders in the badges stay as they are written.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { nostoToken } from '../nosto';

/**
 * `look` comes last, so a badge can replace the shared colours as well as add its condition. The
 * badges below keep the colours.
 */
const badge = (position: string, label: string, look: UnknownRecord) => ({
  position,
  label,
  labelTextColor: '#FFFFFF',
  labelBackgroundColor: '#1C2130',
  ...look,
});

/** Demo settings of the plug-ins for lists and pages of products, and for what the bag offers besides. */
export const productPlugins: Record<string, (origin: string) => UnknownRecord> = {
  'custom-size-chart': (origin) => ({
    size_chart_url: encodeURIComponent(`${origin}/plovista/web/sizes?product={{product.idAsNumber}}`),
    size_chart_variation_names: [{ name: 'Size' }],
  }),
  'product-badges': () => ({
    badges: [
      badge('top-left', '{{percentageValue}} off', { display_when: 'is_on_sale' }),
      badge('top-right', 'Linen', { display_when: 'tags', display_value: 'Linen' }),
    ],
    pdp_badges: [badge('bottom-left', 'Cut in Bengaluru', { display_when: 'always', labelBorderRadius: 4 })],
  }),
  'app-exclusive-pricing': () => ({
    enabled: true,
    plpText: 'in the app',
    pdpText: 'Only in the app',
    priceType: 'salePrice',
  }),
  'product-extra-fields': () => ({
    pdp_extra_fields: [
      { block_title: 'How to wash it', data: 'At thirty degrees, buttons closed.\\nIron it damp.' },
      {
        block_title: 'How it comes to you',
        ui_type: 'accordion',
        html: true,
        data: 'Folded in paper,<br>in a box that you can <b>keep</b>.',
      },
    ],
  }),
  'shopify-custom-variations': () => ({
    metafield_color_namespace: 'custom',
    metafield_color_key: 'product_variants',
  }),
  'plovista-upsell': () => ({
    display_plovista_upsell_cart: true,
    upsell_ui: '0',
    num_of_product_cart: '3',
  }),
  nosto: () => ({ auth_token: nostoToken }),
  // The id is put together when the module loads: a partner value of "x" would give "kestrova-x".
  // The settings are found under that full id, not under "kestrova".
  [`kestrova-${shop.partners.kestrova}`]: () => ({
    show_delivery_date_in_pdp: true,
    delivery_within_working_days_count: '4',
  }),
};
