import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { View } from 'react-native';
import { useShopifyProduct } from '../../../hooks/products/useShopifyProduct';
import { type BadgeRecord, findBadges, pickBadges } from './badgeRules';
import { type BadgeViews, badgeViews } from './badgeViews';

export interface ProductBadgeProps {
  /** As itself or as the entry of a list. */
  product?: unknown;
  /** The corner of the picture: "top-left", "top-right", "bottom-left" or "bottom-right". */
  slot: string;
  /** "list" on cards; anything else is a product's page. */
  type?: string;
  /** Takes the place of the table of looks. */
  blockType?: BadgeViews;
}

/** What plug-ins stick onto a corner of a product's picture. */
export function ProductBadge({ product, slot, type = 'list', blockType }: ProductBadgeProps) {
  const badges = useFresh(() => findBadges(slot, type));
  if (badges.length === 0) return null;
  return <Badges badges={badges} product={product} slot={slot} type={type} blockType={blockType} />;
}

interface BadgesProps extends ProductBadgeProps {
  badges: BadgeRecord[];
  type: string;
}

function Badges({ badges, product, slot, type, blockType }: BadgesProps) {
  const facts = useShopifyProduct({ product });
  const shown = useFresh(() => pickBadges(badges, facts, product));
  const registered = useFilter('shopify-product-badge-block-type', badgeViews);
  const views = blockType ?? registered;
  return (
    <View>
      {shown.map((badge, index) => {
        const BadgeView = views[badge.type ?? 'default'] ?? views.default;
        return BadgeView ? <BadgeView key={index} badge={badge} type={type} slot={slot} /> : null;
      })}
    </View>
  );
}
