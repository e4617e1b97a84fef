/*
 * Draws a rating as a row of five SVG stars, each an outline that can be filled with its colour. A
 * half star lays a filled one, clipped to half the width, over an outline. The row reads to a
 * screen reader as a single image labelled with the rating.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface StarProps {
  size: number;
  color: string;
  isFilled?: boolean;
}

export const Star = ({ size, color, isFilled = false }: StarProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="m12 2.6 2.9 6 6.6.9-4.8 4.6 1.2 6.5-5.9-3.1-5.9 3.1 1.2-6.5L2.5 9.5l6.6-.9z"
      fill={isFilled ? color : 'none'}
      stroke={color}
      strokeWidth={1.6}
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Gives both the stars to draw and the highest rating in the label.
 */
export const allStars = [1, 2, 3, 4, 5];

/** An outline whose first half is filled. */
const HalfStar = (props: Omit<StarProps, 'isFilled'>) => (
  <View>
    <Star {...props} />
    <View style={{ position: 'absolute', start: 0, width: props.size / 2, overflow: 'hidden' }}>
      <Star {...props} isFilled />
    </View>
  </View>
);

interface StarsProps {
  /** Half a star counts as a whole one, unless halves are drawn. */
  rating?: number;
  size: number;
  color: string;
  /**
   * With it, 3.5 draws the fourth star half, as 4 - 3.5 is 0.5. A rating of 3.3 still fills that
   * star, as 3 < 3.3.
   */
  hasHalves?: boolean;
  gap?: number;
}

/** A rating as it is read. */
export const Stars = ({ rating = 0, size, color, hasHalves = false, gap = size / 8 }: StarsProps) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={`${rating} / ${allStars.length}`}
    style={{ flexDirection: 'row', gap }}
  >
    {allStars.map((star) =>
      hasHalves && star - rating === 0.5 ? (
        <HalfStar key={star} size={size} color={color} />
      ) : (
        <Star key={star} size={size} color={color} isFilled={star - 1 < rating} />
      ),
    )}
  </View>
);
