import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { StepperButton, type StepperButtonProps } from '@plovista/ui/buttons/StepperButton';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import clamp from 'lodash/clamp';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { messageAction } from '../../actions/showMessage';
import { shortageText } from '../../hooks/products/stock';
import { useProductDetailV2 } from '../../hooks/products/useProductDetailV2';

/** Pages may give numbers as texts. */
type NumberOrText = number | string;

export interface CounterBlockAttributes {
  title?: string;
  min_value?: NumberOrText;
  max_value?: NumberOrText;
  __plovistaCustomStyles?: {
    container?: StyleProp<ViewStyle>;
    title?: StyleProp<TextStyle>;
    stepper?: StepperButtonProps['extensionStyles'];
  };
}

const enough = { success: true } as const;

/** How many of a product the shopper wants. The page holds the number, and its buttons that buy read it there. */
export function CounterBlock({ attributes, ...block }: BlockViewProps<CounterBlockAttributes>) {
  const {
    title = 'Select Count',
    min_value = 1,
    max_value,
    __plovistaCustomStyles: custom = {},
  } = attributes;
  const min = Number(min_value);
  const max = Number(max_value) || Number.POSITIVE_INFINITY;
  const [count, setCount] = useState(min);
  const quantity = usePageState((state) => Number(state.quantity) || 1);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const { checkStockAvailability } = useProductDetailV2(block);

  useEffect(() => setPageStateVar('quantity', count || 1), [count, setPageStateVar]);

  const change = (by: number) => {
    const next = clamp(count + by, min, max);
    // Fewer may always be taken, also of a variant that there is too little of for the number before.
    const stock = next > count ? checkStockAvailability(next) : enough;
    if (stock.success) setCount(next);
    else void block.onAction?.(messageAction(shortageText(stock.availableQuantity)));
  };

  return (
    <View style={[styles.bar, custom.container]}>
      <ThemeText size="md" fontFamily="medium" style={[styles.title, custom.title]}>
        {title}
      </ThemeText>
      <StepperButton
        size="lg"
        quantity={quantity}
        min={min}
        max={max}
        increaseQuantity={() => change(1)}
        decreaseQuantity={() => change(-1)}
        extensionStyles={custom.stepper}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: '#FFFFFF',
  },
  title: { flexShrink: 1 },
});
