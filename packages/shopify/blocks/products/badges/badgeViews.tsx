import { useCountdown } from '@plovista/ui/countdown/useCountdown';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { Badge } from '@plovista/ui/rows/Badge';
import type { ComponentType } from 'react';
import type { BadgeRecord } from './badgeRules';

export interface BadgeViewProps {
  badge: BadgeRecord;
  type: string;
  /** The corner of the picture that the badge stands in. */
  slot: string;
}

const frame = ({ labelBackgroundColor, labelBorderRadius = 0 }: BadgeRecord, slot: string) => ({
  backgroundColor: labelBackgroundColor,
  borderRadius: labelBorderRadius,
  marginBottom: 2,
  alignSelf: slot === 'top-left' ? ('flex-start' as const) : ('flex-end' as const),
});

function LabelBadge({ badge, slot }: BadgeViewProps) {
  const { label, labelTextColor: color, labelFontSize: fontSize = 12 } = badge;
  return (
    <Badge
      text={typeof label === 'number' ? label : String(label)}
      customStyles={{
        textStyle: [{ color, fontSize }, badge.badge_text_custom_styles],
        containerStyle: [frame(badge, slot), badge.badge_custom_styles],
      }}
    />
  );
}

/** The time that is left of an offer. It goes when the offer ends. */
function CountdownBadge({ badge, slot }: BadgeViewProps) {
  const { countdown_end_date: end, labelTextColor: color, labelFontSize: fontSize = 14 } = badge;
  const [, , , , text, isOver] = useCountdown(end);
  if (isOver) return null;
  return (
    <Badge
      text={text}
      customStyles={{ textStyle: { color, fontSize }, containerStyle: frame(badge, slot) }}
    />
  );
}

function ImageBadge({ badge: { image_badge: picture } }: BadgeViewProps) {
  const url = picture?.image?.url;
  return url ? <UrlImage uri={url} style={{ width: 50, height: 50, ...picture?.imageStyles }} /> : null;
}

/** The badges' looks, by their kind. */
export type BadgeViews = Record<string, ComponentType<BadgeViewProps>>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-product-badge-block-type': (views: BadgeViews) => BadgeViews;
  }
}

export const badgeViews: BadgeViews = {
  default: LabelBadge,
  countdown: CountdownBadge,
  image: ImageBadge,
};
