/*
 * Renders a quantity control: a minus button, the number and a plus button in one row. It holds no
 * state of its own. A press only calls `onLess` or `onMore`, and the number changes once the
 * parent renders again with a new `count`. No lowest or highest value is checked here, so keeping
 * the count in range is up to whoever passes the callbacks.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { colors, touchSize } from './look';

interface StepperProps {
  count: number;
  onLess: () => void;
  onMore: () => void;
  /**
   * Switches both buttons off together and fades the whole row, the number included. There is no
   * way to block one direction alone.
   */
  isDisabled?: boolean;
}

export function Stepper({ count, onLess, onMore, isDisabled = false }: StepperProps) {
  return (
    <View style={[styles.stepper, isDisabled && styles.disabled]}>
      <BaseTouchable
        accessibilityLabel="One less"
        disabled={isDisabled}
        onPress={onLess}
        style={styles.button}
      >
        <Icon name="minus" size={16} color={colors.ink} />
      </BaseTouchable>
      <BaseText size="md" color={colors.ink} style={styles.count} accessibilityLabel={`Quantity ${count}`}>
        {String(count)}
      </BaseText>
      <BaseTouchable
        accessibilityLabel="One more"
        disabled={isDisabled}
        onPress={onMore}
        style={styles.button}
      >
        <Icon name="plus" size={16} color={colors.ink} />
      </BaseTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 2,
    backgroundColor: colors.ivory,
  },
  disabled: { opacity: 0.4 },
  button: { width: touchSize, minHeight: touchSize, alignItems: 'center', justifyContent: 'center' },
  count: { minWidth: 20, textAlign: 'center' },
});
