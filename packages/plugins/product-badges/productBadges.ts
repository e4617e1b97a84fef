import { addFilter } from '@plovista/core/hooks/bus';
import { entriesOf } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import type { BadgeRecord } from '@plovista/shopify/blocks/products/badges/badgeRules';

interface PlacedBadge extends BadgeRecord {
  /** The corner of the picture, or "custom" for a place that only some blocks have. */
  position?: string;
  custom_position?: string;
}

interface BadgeSettings {
  badges?: (PlacedBadge | null)[];
  pdp_badges?: (PlacedBadge | null)[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'product-badges': BadgeSettings;
  }
}

/** Adds to the badges of a place those that the settings have for it. */
function badgesOf(configured: BadgeSettings['badges']) {
  const placed = entriesOf(configured).map(({ position, custom_position, ...badge }) => ({
    slot: position === 'custom' ? custom_position : position,
    badge,
  }));
  return (others: BadgeRecord[], place: { slot: string }): BadgeRecord[] => [
    ...others,
    ...placed.filter(({ slot }) => slot === place.slot).map(({ badge }) => badge),
  ];
}

/** Sticks badges on the pictures of products, in lists and on their pages. */
export const productBadges: PluginRecord<'product-badges'> = {
  id: 'product-badges',
  name: 'Product-badges',
  activate(entry) {
    const { badges, pdp_badges } = entry?.settings ?? {};
    addFilter('shopify-product-badges', 'shopify-product-badges-plugin', badgesOf(badges));
    addFilter('shopify-product-detail-badges', 'shopify-product-detail-badges-plugin', badgesOf(pdp_badges));
  },
};
