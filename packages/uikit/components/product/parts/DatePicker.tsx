import { Icon } from '@plovista/app/ui/Icon';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The day and the time at which it came to the screen. There is none to pick. */
export function DatePicker() {
  const { color, spacing } = usePvThemeState();
  const [now] = useState(() => new Date().toString());
  return (
    <View style={[styles.box, { margin: spacing.base, padding: spacing.base, backgroundColor: color.light }]}>
      <PlovistaText style={styles.text}>{now}</PlovistaText>
      <Icon name="chevron-down" size={18} color={color.dark} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', borderRadius: 4 },
  text: { flexShrink: 1 },
});
