import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { Button } from '@plovista/ui/buttons/Button';
import { View } from 'react-native';
import { CartBarAmounts } from './CartBarAmounts';
import { type CartBarProps, useCartBarPress } from './cartBar';

/** The amounts, and a button beside them. */
export function SplitCartBar({ clientId, onPress, viewCartText = 'View Cart', ...props }: CartBarProps) {
  const { show, showSubTotalAmount, totalPrice, subtotalAmount } = props;
  const { container, itemCountText, button } = props.__plovistaCustomStyles ?? {};
  const { styles, theme } = useStyles(styleSheet);
  const [isBusy, press] = useCartBarPress(onPress);
  const isReduced = showSubTotalAmount === true && totalPrice !== subtotalAmount;
  return (
    <View
      testID={`${clientId}-container`}
      style={[styles.frame, show === true && styles.atBottom, container]}
    >
      <View style={styles.amounts}>
        <CartBarAmounts
          color={theme.colors.text}
          textStyle={itemCountText}
          before={isReduced && subtotalAmount}
        />
      </View>
      <Button
        title={viewCartText}
        onPress={press}
        isLoading={isBusy}
        activityIndicatorColor="#fff"
        color={button ? undefined : '#000'}
        buttonStyle={[styles.button, button]}
      />
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors, spacings }) => ({
  frame: {
    width: '100%',
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.background,
  },
  atBottom: { bottom: 0 },
  amounts: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: spacings.lg,
    paddingVertical: spacings.md,
  },
  button: { flex: 2, minHeight: 52, borderRadius: 0 },
}));
