import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { usePress } from '@plovista/ui/base/touchable/usePress';
import type { KitViewProps } from '@plovista/ui/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface ConfirmAttributes {
  title?: string;
  confirmText?: string;
  denyText?: string;
  plovistaAction?: ActionRecord;
}

/** Asks before something is done. Whoever denies is not asked again until the page is. */
export function Confirm(props: KitViewProps<ConfirmAttributes>) {
  const { title = 'Please confirm action', confirmText = 'Confirm', denyText = 'Cancel' } = props.attributes;
  const { color, spacing } = usePvThemeState();
  const { isRunning, press } = usePress(props);
  const [isDenied, setDenied] = useState(false);
  if (isDenied) return null;
  return (
    <View
      style={[
        styles.bar,
        { gap: spacing.base, padding: spacing.base, borderColor: color.light, backgroundColor: color.white },
      ]}
    >
      <PlovistaText>{title}</PlovistaText>
      <View style={[styles.buttons, { gap: spacing.base }]}>
        <Button small status="light" onPress={() => setDenied(true)} wholeContainerStyle={styles.button}>
          {denyText}
        </Button>
        <Button small status="dark" loading={isRunning} onPress={press} wholeContainerStyle={styles.button}>
          {confirmText}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});
