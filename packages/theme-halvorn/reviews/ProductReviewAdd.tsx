import type { BlockViewProps } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnButton } from '../ui/HvnButton';
import { RatingField, ReviewField } from './ReviewField';
import { useReviewForm } from './useReviewForm';

const { spacing } = HvnStyleTokens;

/** A page on which a customer reviews the product that it was opened for. */
export function ProductReviewAdd({ blockData, onAction }: BlockViewProps) {
  const review = useReviewForm({ blockData, onAction });
  const [, runAlone] = useSingleRun();
  const submit = () => void runAlone(async () => review.isReady() && review.onSubmitReview());
  return (
    <View style={styles.form}>
      <RatingField rating={review.rating} onChange={review.setRating} gap={10} />
      <ReviewField
        label="Review Title"
        placeholder="Write Review Title"
        autoCapitalize="sentences"
        value={review.title}
        onChangeText={review.setTitle}
      />
      <ReviewField
        label="Review"
        placeholder="Write here"
        multiline
        style={styles.body}
        value={review.body}
        onChangeText={review.setBody}
      />
      <HvnButton
        title="Submit review"
        loading={review.isLoading}
        onPress={submit}
        mainContainer={styles.button}
        container={styles.box}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md, padding: spacing.md },
  body: { height: 100 },
  button: { alignSelf: 'center' },
  box: { width: 120, height: 40, paddingHorizontal: 0 },
});
