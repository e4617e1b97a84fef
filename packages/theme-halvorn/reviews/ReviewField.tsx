import { useTranslate } from '@plovista/app/theme/translations';
import { StarButtons } from '@plovista/shopify/blocks/reviews/StarButtons';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { fieldStyle } from '../ui/fieldStyle';
import { HvnText } from '../ui/HvnText';

const { color, font, spacing } = HvnStyleTokens;

interface ReviewFieldProps extends TextInputProps {
  label: string;
  /** How many characters it takes; it says so below. */
  limit?: number;
  /** Called with a longer text, which is not taken. */
  onTooLong?: () => void;
}

/** A text of a review. */
export function ReviewField({
  label,
  limit = Number.POSITIVE_INFINITY,
  onTooLong,
  onChangeText,
  multiline,
  style,
  placeholder,
  ...input
}: ReviewFieldProps) {
  const translate = useTranslate();
  return (
    <View style={styles.field}>
      <HvnText face="medium">{label}</HvnText>
      <TextInput
        {...input}
        multiline={multiline}
        numberOfLines={multiline ? 5 : 1}
        placeholder={placeholder && translate(placeholder)}
        placeholderTextColor={color.textSemiLight}
        accessibilityLabel={translate(label)}
        onChangeText={(text) => (text.length > limit ? onTooLong?.() : onChangeText?.(text))}
        style={[styles.input, multiline && styles.long, style]}
      />
      {Number.isFinite(limit) && (
        <HvnText size="mini" color="lightText" style={styles.limit}>
          {`Limit : ${limit} characters`}
        </HvnText>
      )}
    </View>
  );
}

interface RatingFieldProps {
  rating: string | number;
  onChange: (rating: number) => void;
  /** Between the stars. */
  gap: number;
}

/** The stars of a review. */
export const RatingField = ({ rating, onChange, gap }: RatingFieldProps) => (
  <View>
    <HvnText face="medium">Rating</HvnText>
    {/* The first star begins where the texts do. */}
    <View style={{ marginStart: -gap / 2 }}>
      <StarButtons rating={Number(rating)} onChange={onChange} size={20} gap={gap} color={color.textOrange} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.small },
  input: {
    ...fieldStyle,
    height: 40,
    paddingVertical: 0,
    fontFamily: font.family.regular,
    fontSize: font.size.base,
    color: color.primaryBlack,
  },
  long: { paddingVertical: spacing.small, textAlignVertical: 'top' },
  limit: { alignSelf: 'flex-end' },
});
