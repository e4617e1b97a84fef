/*
 * Sets up to two small notes side by side, the new-product text and the word "Customisable", and
 * leaves out whichever has nothing to say. The row itself is drawn even when both are absent, so
 * spacing passed in styles still takes up room.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { CardStyles, Note } from '../cardProps';

interface ExtraContentsProps {
  styles?: StyleProp<ViewStyle>;
  new_product?: Note;
  /**
   * Judged by truthiness, so any non-empty string turns the word on.
   */
  customisable?: unknown;
  __plovistaCustomStyles?: CardStyles;
}

/** What is special about a product, in one line. For the cards of other themes. */
export function ExtraContents({
  styles,
  new_product,
  customisable,
  __plovistaCustomStyles: customStyles = {},
}: ExtraContentsProps) {
  const look = { size: '10', color: '#884A49' };
  return (
    <View style={[{ flexDirection: 'row', gap: 6 }, styles]}>
      {new_product?.value ? (
        <ThemeText {...look} style={customStyles.new_product_text}>
          {new_product.value}
        </ThemeText>
      ) : null}
      {customisable ? (
        <ThemeText {...look} style={customStyles.customisable_text}>
          Customisable
        </ThemeText>
      ) : null}
    </View>
  );
}
