import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface StepperButtonProps {
  quantity?: number;
  /** In a grocery's list, "ADD" shows while the quantity is below this. */
  min?: number;
  /** The caller keeps the limits, and says so when a press meets one: plus stays pressable. */
  max?: number;
  maxReached?: boolean;
  increaseQuantity?: (by: number) => void;
  decreaseQuantity?: (by: number) => void;
  isLoading?: boolean;
  groceryMode?: boolean;
  onAddToCart?: () => void;
  size?: string;
  fullWidth?: boolean;
  textColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** The colour of `iconButton` is that of the icons. */
  extensionStyles?: { stepper_container?: ViewStyle; iconButton?: ViewStyle & { color?: string } };
  testId?: string;
}

const nothing = () => {};

/** One less, the quantity, one more. It keeps nothing itself. */
export function StepperButton({
  quantity = 1,
  min = 1,
  increaseQuantity = nothing,
  decreaseQuantity = nothing,
  isLoading = false,
  groceryMode = false,
  onAddToCart,
  size,
  fullWidth = false,
  textColor = '#000000',
  containerStyle,
  extensionStyles = {},
  testId,
}: StepperButtonProps) {
  const translate = useTranslate();
  const frame = [styles.frame, containerStyle, extensionStyles.stepper_container];
  const spinner = <ActivityIndicator size={12} color={textColor} />;

  if (groceryMode && quantity < min) {
    return (
      <View style={frame}>
        <AppTouchable
          onPress={() => onAddToCart?.()}
          style={styles.add}
          hitSlop={hitArea(28)}
          accessibilityLabel={translate('ADD')}
        >
          {isLoading ? (
            spinner
          ) : (
            <ThemeText size="sm" color={textColor} style={styles.centered}>
              ADD
            </ThemeText>
          )}
        </AppTouchable>
      </View>
    );
  }

  const { color: iconColor = textColor, ...iconButton } = extensionStyles.iconButton ?? {};
  const step = (icon: string, name: string, label: string, change: (by: number) => void) => (
    <AppTouchable
      testID={testId ? `${testId}-${name}` : name}
      accessibilityLabel={translate(label)}
      onPress={() => change(1)}
      disabled={isLoading}
      hitSlop={hitArea(26, 26)}
      style={({ pressed }) => [
        styles.step,
        size === 'lg' && styles.largeStep,
        iconButton,
        pressed && styles.pressed,
      ]}
    >
      <Icon name={icon} size={14} color={iconColor} />
    </AppTouchable>
  );
  return (
    <View style={frame}>
      {step('minus', 'quantity-decrement', 'One less', decreaseQuantity)}
      <View
        style={[styles.quantity, fullWidth ? styles.grows : styles.fixed]}
        accessibilityLiveRegion="polite"
      >
        {isLoading ? (
          spinner
        ) : (
          <ThemeText
            testId={`${testId ?? ''}-quantity`}
            size="sm"
            fontFamily="bold"
            color={textColor}
            style={styles.centered}
          >
            {String(quantity)}
          </ThemeText>
        )}
      </View>
      {step('plus', 'quantity-increment', 'One more', increaseQuantity)}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderColor: '#000',
    borderRadius: 6,
  },
  add: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 26, paddingHorizontal: 12 },
  step: { padding: 6 },
  largeStep: { padding: 8 },
  pressed: { opacity: 0.5 },
  quantity: { alignItems: 'center', justifyContent: 'center' },
  grows: { flexGrow: 1 },
  fixed: { minWidth: 26, maxWidth: 26 },
  centered: { textAlign: 'center' },
});
