/*
 * Holds the chosen rating in its own state and draws it with StarButtons. A parent hears of each
 * press through onChangeRating, but can't set or reset the value from outside.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StarButtons } from './StarButtons';

/** A rating that keeps itself. */
export function StarRatingInput({ onChangeRating }: { onChangeRating?: (rating: number) => void }) {
  // Starts at 0, which means that no star has been given yet.
  const [rating, setRating] = useState(0);
  // The callback gets next, since rating still holds the old value until the next render.
  const change = (next: number) => {
    setRating(next);
    onChangeRating?.(next);
  };
  return (
    <View style={styles.rating}>
      <ThemeText>Your Rating</ThemeText>
      <StarButtons rating={rating} onChange={change} color="#FFC107" outlineColor="#E4E5E9" />
    </View>
  );
}

const styles = StyleSheet.create({ rating: { alignItems: 'center', gap: 4, marginBottom: 12 } });
