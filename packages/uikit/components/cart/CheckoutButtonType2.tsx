import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';
import type { CheckoutButtonProps } from '../../cart/CheckoutButton';

export interface CheckoutButtonType2Props extends CheckoutButtonProps {
  itemCount?: string | number;
}

/** What a bag holds and comes to, as the caller says, and a button beside it. */
export function CheckoutButtonType2({
  itemCount = 0,
  totalPrice = '',
  subtotalAmount = '',
  showSubTotalAmount = false,
  viewCartText = 'View Cart',
  show,
  onPress,
  clientId = '',
  __plovistaCustomStyles: { container, itemCountText, button } = {},
}: CheckoutButtonType2Props) {
  const { color, spacing } = usePvThemeState();
  // A text with a style of its own has its colour from there.
  const look = { status: itemCountText ? undefined : 'dark', style: itemCountText };
  return (
    <View
      testID={`${clientId}-container`}
      style={[
        styles.bar,
        { backgroundColor: color.white, borderColor: color.light },
        show === true && styles.atBottom,
        container,
      ]}
    >
      <View style={[styles.amounts, { padding: spacing.small }]}>
        <PlovistaText category="highlighter1" {...look}>
          {[String(itemCount), 'Items']}
        </PlovistaText>
        <PlovistaText category="bodyParagraphBold" {...look}>
          {String(totalPrice)}
        </PlovistaText>
        {showSubTotalAmount === true && totalPrice !== subtotalAmount && (
          <PlovistaText category="bodySubText" {...look} style={[itemCountText, styles.struck]}>
            {String(subtotalAmount)}
          </PlovistaText>
        )}
      </View>
      <Button
        status={button ? undefined : 'dark'}
        onPress={onPress}
        wholeContainerStyle={[styles.button, button]}
      >
        {viewCartText}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', flexDirection: 'row', borderTopWidth: 1 },
  atBottom: { bottom: 0 },
  amounts: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
  button: { flex: 2, borderRadius: 0 },
});
