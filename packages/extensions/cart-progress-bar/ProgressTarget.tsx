import { Icon } from '@plovista/app/ui/Icon';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { measureTarget } from './measureTarget';
import { ProgressCard, ProgressTrack } from './ProgressCard';
import { useProgressSettings } from './settings';

/** One target: what is missing, and a check mark once nothing is. */
export function ProgressTarget() {
  const { cart, ...figures } = useCart();
  const settings = useProgressSettings();
  const progress = useFresh(() => measureTarget(settings, figures, cart.totalPrice?.currencyCode));
  if (!progress) return null;

  const { progressSuccessFill = '#007AFF', iconColor = '#fff' } = settings;
  const { isReached, percent, message, target } = progress;
  const reachedFill = [{ backgroundColor: progressSuccessFill }, settings.progressBarFillSuccessStyle];
  return (
    <ProgressCard>
      <View style={styles.line}>
        <View style={styles.message}>
          <ThemeText html>{message}</ThemeText>
        </View>
        <ThemeText fontFamily="bold">{target}</ThemeText>
      </View>
      <View style={styles.line}>
        <ProgressTrack percent={percent} label={target} fillStyle={isReached && reachedFill} />
        {isReached && (
          <View style={[styles.check, settings.checkIconBackgroundStyle]}>
            <Icon name="check" size={10} color={iconColor} />
          </View>
        )}
      </View>
    </ProgressCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  message: { flex: 1 },
  check: {
    width: 24,
    height: 24,
    // No higher than the bar, so that what is below stays in place once the target is reached.
    marginVertical: -6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#007AFF',
  },
});
