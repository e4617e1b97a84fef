import { useTranslate } from '@plovista/app/theme/translations';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AddButton, type AddButtonStyles } from './AddButton';
import { Counter, type CounterStyles } from './Counter';
import { lessThan, moreThan, type QuantityLimits } from './quantitySteps';

interface StepperStyles extends CounterStyles {
  container?: StyleProp<ViewStyle>;
  /** Its `borderColor` is that of the whole counter. */
  stepper_container?: ViewStyle;
  initial_button?: AddButtonStyles;
}

export interface StepperProps extends Partial<QuantityLimits> {
  count?: number;
  /** Shown in the count's place. */
  displayCount?: number | string;
  /** The button that adds the product always shows. */
  customizable?: boolean;
  /** A change is under way. */
  adding?: boolean;
  buttonText?: string;
  buttonLoadingText?: string;
  addToCart?: (request: { plovistaAction: false }) => void;
  updateCart?: (change: { quantity: number }) => void;
  onChange?: (quantity: number) => void;
  fullWidth?: boolean;
  themeColor?: ColorValue;
  __plovistaCustomStyles?: StepperStyles;
}

/** Puts a product into the bag, then counts it there. Its owner keeps the quantity. */
export function Stepper({
  count = 0,
  displayCount = count,
  step = 1,
  minValue = 1,
  maxValue = 1000,
  canDelete = true,
  customizable = false,
  adding = false,
  buttonText = '+ ADD',
  buttonLoadingText = 'Updating',
  addToCart,
  updateCart,
  onChange,
  fullWidth = false,
  themeColor,
  __plovistaCustomStyles: custom = {},
}: StepperProps) {
  const { length } = useTranslate()(buttonText);
  const { color } = usePvThemeState();
  const counterColor = custom.stepper_container?.borderColor ?? themeColor ?? color.success;
  const limits = { step, minValue, maxValue, canDelete };
  const change = (quantity: number | undefined) => {
    if (quantity === undefined) return;
    updateCart?.({ quantity });
    onChange?.(quantity);
  };

  const isUpdating = adding && !customizable;
  const isCounter = !customizable && !adding && count !== 0;
  const look = isCounter
    ? { borderColor: counterColor }
    : { borderColor: color.grey, width: length > 5 ? 12 * length : undefined };
  return (
    <View testID="stepper-btn-container" style={custom.container}>
      <View style={[styles.frame, look, fullWidth && styles.full, custom.stepper_container]}>
        {isCounter ? (
          <Counter
            shown={displayCount}
            color={counterColor}
            isLarge={fullWidth}
            onLess={() => change(lessThan(count, limits))}
            onMore={() => change(moreThan(count, limits))}
            customStyles={custom}
          />
        ) : (
          <AddButton
            text={isUpdating ? buttonLoadingText : buttonText}
            isBusy={isUpdating}
            onPress={isUpdating ? undefined : () => addToCart?.({ plovistaAction: false })}
            customStyles={custom.initial_button}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 90,
    maxWidth: '100%',
    height: 35,
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 6,
  },
  full: { width: '100%', height: 50 },
});
