/*
 * Draws the form for a product review, while the values, setters, validation errors and sending
 * all come from useAddReview. Each input is controlled: a change goes to the hook's setter and
 * comes back as the new value. Field puts label, error and input together, and an error that
 * belongs to no single field stands just above the button.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { font } from '@plovista/app/ui/pageEngineStyles';
import { Button } from '@plovista/ui/buttons/Button';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAddReview } from '../../hooks/reviews/useAddReview';
import { StarButtons } from './StarButtons';

/** The form for a review of the product that the page was opened for. */
export function ProductReviewAdd({ blockData, onAction }: BlockViewProps) {
  // Used for the accessibility labels; the visible labels, placeholders and button title are
  // handed over as plain English text.
  const translate = useTranslate();
  // The wrapper gives the hook a function that is there even when the block has no onAction, and
  // that returns a promise to wait for.
  const review = useAddReview({ blockData, onAction: async (action) => onAction?.(action) });
  const { validationErrors: errors } = review;
  // The email can't be edited when the user already has one. The rating is shown in the label as
  // the hook holds it, but made a number for the stars, which compare it with their own.
  return (
    <View style={styles.form}>
      <Field label="Name" error={errors.name}>
        <OutlinedInput
          accessibilityLabel={translate('Name')}
          placeholder="Enter your name (public)"
          autoComplete="name"
          value={review.name}
          onChange={review.setName}
        />
      </Field>
      <Field label="Email" error={errors.email}>
        <OutlinedInput
          accessibilityLabel={translate('Email')}
          placeholder="Enter your email (private)"
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          editable={!review.user?.email}
          value={review.email}
          onChange={review.setEmail}
        />
      </Field>
      <Field label={`Rating (${review.rating})`} error={errors.rating}>
        <View style={styles.stars}>
          <StarButtons rating={Number(review.rating)} onChange={review.setRating} color="#FBBF24" />
        </View>
      </Field>
      <Field label="Review Title" error={errors.title}>
        <OutlinedInput
          accessibilityLabel={translate('Review Title')}
          placeholder="Give your review a title"
          value={review.title}
          onChange={review.setTitle}
        />
      </Field>
      <Field label="Review" error={errors.body}>
        <OutlinedInput
          accessibilityLabel={translate('Review')}
          placeholder="Write your review here"
          multiline
          numberOfLines={4}
          textInputStyle={styles.body}
          value={review.body}
          onChange={review.setBody}
        />
      </Field>
      <ErrorText>{errors.general}</ErrorText>
      <Button
        title="Submit Review"
        color="#212121"
        isLoading={review.isLoading}
        onPress={() => void review.onSubmitReview()}
      />
    </View>
  );
}

interface FieldProps {
  label: string;
  error?: string;
  children: ReactNode;
}

/**
 * The error stands between label and input, so it is read before the field that it is about.
 */
const Field = ({ label, error, children }: FieldProps) => (
  <View style={styles.field}>
    <ThemeText style={styles.label}>{label}</ThemeText>
    <ErrorText>{error}</ErrorText>
    {children}
  </View>
);

/**
 * Undefined and the empty string both draw nothing, so a field without an error takes up no extra
 * gap. The polite live region lets Android's screen reader announce an error when it appears
 * without cutting off other speech.
 */
const ErrorText = ({ children }: { children?: string }) =>
  children ? (
    <ThemeText size="sm" color="#D92D20" accessibilityLiveRegion="polite" style={styles.error}>
      {children}
    </ThemeText>
  ) : null;

/**
 * The -6 follows from the defaults of StarButtons: a star of 32 is centred in a button of 32 + 12
 * = 44, which leaves 6 empty on each side. A change of size or gap there needs a new margin here.
 */
const styles = StyleSheet.create({
  form: { padding: 16 },
  field: { gap: 4 },
  label: { alignSelf: 'flex-start', fontFamily: font.family.bold },
  error: { alignSelf: 'flex-start' },
  // The first star begins where the fields do.
  stars: { marginStart: -6, marginBottom: 12 },
  body: { height: 100, paddingVertical: 8, textAlignVertical: 'top' },
});
