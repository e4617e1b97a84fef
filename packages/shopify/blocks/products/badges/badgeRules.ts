import { applyFilters } from '@plovista/core/hooks/bus';
import { parse } from '@plovista/core/template/parse';
import type { TextStyle, ViewStyle } from 'react-native';
import { readProduct } from '../../../data/catalogue/productRecord';
import type { useShopifyProduct } from '../../../hooks/products/useShopifyProduct';

/** A badge as plug-ins describe it. */
export interface BadgeRecord {
  /** "default", "countdown", "image", or a kind that a plug-in has added. */
  type?: string;
  /** A template, which sees the `product`, whether it is `inStock`, and its discount as `percentageValue`. */
  label?: unknown;
  /** A template, too. */
  visibility?: unknown;
  display_when?: string;
  /** The tag that "tags" looks for. */
  display_value?: string;
  metafield_values?: { namespace?: string; key?: string };
  labelTextColor?: string;
  labelBackgroundColor?: string;
  labelFontSize?: number;
  labelBorderRadius?: number;
  badge_text_custom_styles?: TextStyle;
  badge_custom_styles?: ViewStyle;
  countdown_end_date?: string | number;
  image_badge?: { image?: { url?: string }; imageStyles?: { width?: number; height?: number } };
}

export type ProductFacts = ReturnType<typeof useShopifyProduct>;

type Condition = (badge: BadgeRecord, facts: ProductFacts, product: unknown) => boolean;

/** When a badge shows, by its `display_when`. Without one it never does. */
const conditions: Record<string, Condition> = {
  always: () => true,
  tags: ({ display_value: tag }, { tags }) => Boolean(tag && tags?.includes(tag)),
  in_stock: (_, { availableForSale }) => availableForSale === true,
  out_of_stock: (_, { availableForSale }) => availableForSale === false,
  is_on_sale: (_, { onSale }) => onSale,
  meta_field({ metafield_values: field }, _, product) {
    // Fields that the shop has added stand beside the product's own, each under a name of its own.
    const node = new Map(Object.entries(readProduct(product)?.node ?? {}));
    const value = node.get(`${field?.namespace}_${field?.key}`) as { value?: unknown } | null | undefined;
    return Boolean(value?.value);
  },
};

const isBlank = (value: unknown) => value === undefined || value === null || value === '';

/** The badges of a place that the product has, with their labels written out. */
export function pickBadges(badges: BadgeRecord[], facts: ProductFacts, product: unknown): BadgeRecord[] {
  const data = { product, inStock: facts.availableForSale, percentageValue: facts.salePercentage };
  return badges.flatMap((badge) => {
    const { display_when: when = '' } = badge;
    if (!Object.hasOwn(conditions, when) || !conditions[when]?.(badge, facts, product)) return [];
    const { label, visibility } = parse({
      template: { label: badge.label, visibility: badge.visibility },
      data,
    });
    const isVisible = typeof badge.visibility === 'string' && String(visibility) === 'true';
    return isVisible || isBlank(badge.visibility) ? [{ ...badge, label: label ?? '' }] : [];
  });
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-product-badges': (badges: BadgeRecord[], place: { slot: string }) => BadgeRecord[];
    'shopify-product-detail-badges': (badges: BadgeRecord[], place: { slot: string }) => BadgeRecord[];
  }
}

export const findBadges = (slot: string, type: string): BadgeRecord[] =>
  applyFilters(type === 'list' ? 'shopify-product-badges' : 'shopify-product-detail-badges', [], { slot });
