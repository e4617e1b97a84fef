import { Badge } from '@plovista/ui/rows/Badge';
import type { StyleProp, ViewStyle } from 'react-native';

const colorOf = (rating: number): string =>
  rating >= 3.5 ? '#16A34A' : rating >= 2.5 ? '#F59E0B' : '#4B5563';

/** What others think of a product; nothing before anybody has said so. */
export function RatingBadge({ rating, style }: { rating: unknown; style?: StyleProp<ViewStyle> }) {
  const value = Number(rating);
  return value > 0 ? (
    <Badge
      text={String(rating)}
      iconName="star"
      color={colorOf(value)}
      customStyles={{ containerStyle: style }}
    />
  ) : null;
}
