/*
 * Shows a stepper and publishes its number to the page's state. The count lives in the component,
 * and an effect copies it to `quantity` after each change, so data flows one way: a `quantity` set
 * elsewhere does not move the stepper.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppTouchable } from './components/AppTouchable';
import { ThemeText } from './components/ThemeText';

/** How many of a product the shopper wants. The page's buttons that buy read the number there. */
export function TervoltCounter() {
  // Starts at 1 and never goes below: at 1, one less gives `Math.max(1, 0)`, which is 1 again.
  const [count, setCount] = useState(1);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  // Also runs after the first render, so the page has a quantity of 1 before any press.
  useEffect(() => setPageStateVar('quantity', count), [count, setPageStateVar]);
  return (
    <View style={styles.block}>
      <ThemeText fontFamily="medium">Quantity</ThemeText>
      <View style={styles.stepper}>
        <Step icon="minus" label="One less" onPress={() => setCount(Math.max(1, count - 1))} />
        <ThemeText size="md">{String(count)}</ThemeText>
        <Step icon="plus" label="One more" onPress={() => setCount(count + 1)} />
      </View>
    </View>
  );
}

/**
 * The button shows just an icon, so the translated label is the only name a screen reader has for
 * it. Callers pass the label untranslated.
 */
function Step({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) {
  const translate = useTranslate();
  return (
    <AppTouchable accessibilityLabel={translate(label)} onPress={onPress} style={styles.step}>
      <Icon name={icon} size={16} color="#111827" />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: 8, padding: 12, backgroundColor: '#FFFFFF' },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 8, borderWidth: 1, borderColor: '#D1D5DB' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
