import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { allStars, Star } from './Stars';

interface StarButtonsProps {
  rating: number;
  onChange: (rating: number) => void;
  color: string;
  /** Of the stars that are not given. */
  outlineColor?: string;
  size?: number;
  gap?: number;
}

/** A rating as it is given: a press on a star gives it and all before it. */
export const StarButtons = ({
  rating,
  onChange,
  color,
  outlineColor = color,
  size = 32,
  gap = 12,
}: StarButtonsProps) => (
  <View accessibilityRole="radiogroup" style={styles.stars}>
    {allStars.map((star) => {
      const isFilled = star <= rating;
      return (
        <AppTouchable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={`${star} / ${allStars.length}`}
          aria-checked={star === rating}
          onPress={() => onChange(star)}
          style={[styles.star, { width: size + gap }]}
        >
          <Star size={size} color={isFilled ? color : outlineColor} isFilled={isFilled} />
        </AppTouchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row' },
  star: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
