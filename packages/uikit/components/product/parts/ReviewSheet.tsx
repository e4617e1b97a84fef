import { StarButtons } from '@plovista/shopify/blocks/reviews/StarButtons';
import { Stars } from '@plovista/shopify/blocks/reviews/Stars';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { BottomSheet } from '@plovista/ui/modal/BottomSheet';
import { StyleSheet, View } from 'react-native';
import { Input } from '../../fields/Input';

interface ReviewSheetProps {
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  rating: number;
  /** Without it, the stars are only to be seen. */
  setRating?: (rating: number) => void;
  content: string;
  setContent: (content: string) => void;
  isSending: boolean;
  submit: () => void;
}

/** Where a review is written. */
export function ReviewSheet(props: ReviewSheetProps) {
  const { isOpen, setOpen, rating, setRating, content, setContent, isSending, submit } = props;
  const { color, font, spacing } = usePvThemeState();
  const looks = { color: color.warning, size: font.size.xxl };
  return (
    <BottomSheet title="Add your review" visible={isOpen} setVisible={setOpen}>
      <View style={{ padding: spacing.md, borderTopWidth: 1, borderTopColor: color.light }}>
        <View style={styles.rating}>
          <PlovistaText>Rate product</PlovistaText>
          {setRating ? (
            <StarButtons {...looks} rating={rating} onChange={setRating} outlineColor={color.grey} />
          ) : (
            <Stars {...looks} rating={rating} />
          )}
        </View>
        <Input label="Write Review" value={content} onChangeText={setContent} editable={!isSending} />
        <Button baseSize loading={isSending} onPress={submit}>
          Submit Review
        </Button>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  rating: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
