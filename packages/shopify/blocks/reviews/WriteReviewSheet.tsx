/*
 * Lays out the fields of a review above a cancel and a submit button. It holds no state: each
 * change goes straight to the caller under the name of its field, and the caller has to gather the
 * values before it handles the submit. Without callbacks the form still draws, and what is typed
 * is handed to nobody.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/buttons/Button';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { StarRatingInput } from './StarRatingInput';

/** What a screen gives that keeps what is written. Pages have none of it. */
interface SheetCallbacks {
  /**
   * Called with the new value of one field at a time, so the caller merges it with what it has for
   * the others.
   */
  onChangeInput?: (name: 'name' | 'email' | 'rating' | 'title' | 'review', value: string | number) => void;
  /**
   * Gets no values from the form, so they must come from earlier `onChangeInput` calls.
   */
  onSubmit?: () => void;
  onCancel?: () => void;
}

/** A form for a review, in a sheet. */
export function WriteReviewSheet({
  onChangeInput,
  onSubmit,
  onCancel,
}: Partial<BlockViewProps> & SheetCallbacks) {
  return (
    <View style={styles.sheet}>
      <ThemeText size="md" fontFamily="bold" accessibilityRole="header" style={styles.title}>
        Write review
      </ThemeText>
      <OutlinedInput
        placeholder="Name"
        autoComplete="name"
        onChange={(text) => onChangeInput?.('name', text)}
      />
      <OutlinedInput
        placeholder="Email"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        onChange={(text) => onChangeInput?.('email', text)}
      />
      <StarRatingInput onChangeRating={(rating) => onChangeInput?.('rating', rating)} />
      <OutlinedInput placeholder="Title" onChange={(text) => onChangeInput?.('title', text)} />
      <OutlinedInput
        placeholder="Review"
        multiline
        numberOfLines={6}
        textInputStyle={styles.review}
        onChange={(text) => onChangeInput?.('review', text)}
      />
      <View style={styles.buttons}>
        <Button title="Cancel" isOutline color="#000000" buttonStyle={styles.cancel} onPress={onCancel} />
        <Button title="Submit" buttonStyle={styles.submit} onPress={onSubmit} />
      </View>
    </View>
  );
}

/**
 * The buttons share what the gap of 12 leaves in the ratio 1 to 2: of a row 312 wide, 100 go to
 * cancel and 200 to submit. The review field is 136 high, which less its padding of 8 above and
 * below leaves 120 for text. `textAlignVertical` makes Android start that text at the top instead
 * of the middle.
 */
const styles = StyleSheet.create({
  sheet: { padding: 16, borderTopStartRadius: 16, borderTopEndRadius: 16, backgroundColor: '#FFFFFF' },
  title: { alignSelf: 'flex-start', marginBottom: 16 },
  review: { height: 136, paddingVertical: 8, textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', gap: 12 },
  cancel: { flex: 1 },
  submit: { flex: 2 },
});
