import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface RadioItem<Value = unknown> {
  label: string;
  value: Value;
}

export interface RadioProps<Value> {
  radio_items: RadioItem<Value>[];
  /** Gets the value of the chosen item. */
  onPress?: (value: Value) => void;
  /** The position of the item that is chosen at first. */
  initial?: number;
  buttonColor?: string;
  selectedButtonColor?: string;
}

/** One of several. */
export function Radio<Value>({
  radio_items,
  onPress,
  initial = 0,
  buttonColor,
  selectedButtonColor,
}: RadioProps<Value>) {
  const { color } = usePvThemeState();
  const [chosen, setChosen] = useState(initial);
  return (
    <View accessibilityRole="radiogroup">
      {radio_items.map(({ label, value }, index) => {
        const isChosen = index === chosen;
        const ring = isChosen ? (selectedButtonColor ?? color.success) : (buttonColor ?? color.grey);
        return (
          <AppTouchable
            key={index}
            accessibilityRole="radio"
            aria-checked={isChosen}
            hitSlop={hitArea(35)}
            onPress={() => {
              setChosen(index);
              onPress?.(value);
            }}
            style={styles.item}
          >
            <View style={[styles.ring, { borderColor: ring }]}>
              {isChosen && <View style={[styles.dot, { backgroundColor: ring }]} />}
            </View>
            <PlovistaText style={styles.label}>{label}</PlovistaText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'flex-start' },
  ring: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 10,
    borderWidth: 2,
    borderRadius: 12,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { flexShrink: 1, paddingTop: 3, paddingBottom: 12 },
});
