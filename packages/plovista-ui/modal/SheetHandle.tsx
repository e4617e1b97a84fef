import { useEffectEvent, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';

/** So far down, a finger means to close. */
const farEnough = 40;

/** The bar at the top of a sheet; drawing it down closes the sheet. */
export function SheetHandle({ onClose }: { onClose: () => void }) {
  const close = useEffectEvent(onClose);
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderRelease: (_, { dy }) => {
        if (dy > farEnough) close();
      },
    }),
  );
  return (
    <View {...responder.panHandlers} style={styles.area} testID="sheet-handle">
      <View style={styles.bar} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingVertical: 10 },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: '#CBD5E1' },
});
