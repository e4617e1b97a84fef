import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { allStars, Star } from './Stars';

interface StarButtonsProps {
  rating: number;
  onChange: (rating: number) => void;
  color: string;
  /** Of the stars that are not given. */
  outlineColor?: string;
}

/** A rating as it is given: a press on a star gives it and all before it. */
export const StarButtons = ({ rating, onChange, color, outlineColor = color }: StarButtonsProps) => (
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
          style={styles.star}
        >
          <Star size={32} color={isFilled ? color : outlineColor} isFilled={isFilled} />
        </AppTouchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row' },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
