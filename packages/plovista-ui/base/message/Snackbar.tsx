import { BaseText } from '@plovista/app/ui/BaseText';
import { createValue } from '@plovista/core/state/createValue';
import { useEffect } from 'react';
import { AccessibilityInfo, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface SnackbarMessage {
  text: string;
  /** A button beside the text; pressing it also closes the snackbar. */
  action?: { label: string; color: string; onPress: () => void };
}

/** Milliseconds for which a message shows. */
export const shortDuration = 3000;

/** Leaves the bars free with which shoppers buy, check out and change tabs: they may want to press again at once. */
const barHeight = 76;

/** Each has a number, for screen readers hear the same words again only when they are drawn anew. */
const current = createValue<(SnackbarMessage & { number: number }) | null>(null);
let count = 0;

/** Shows a short message near the lower edge, in the place of one that is still there. */
export function showSnackbar(message: SnackbarMessage): void {
  count += 1;
  current.set({ ...message, number: count });
}

/** Draws the snackbar over everything beside it. The app mounts it once. */
export function SnackbarHost() {
  const message = current.useValue();
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (!message) return;
    // An iPhone does not watch for views that change.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message.text);
    const timer = setTimeout(() => current.set(null), shortDuration);
    return () => clearTimeout(timer);
  }, [message]);

  return (
    // Screen readers tell of a change only in a region that was there before it.
    <View
      style={[styles.host, { paddingBottom: bottom + barHeight }]}
      pointerEvents="box-none"
      accessibilityLiveRegion="polite"
      role="status"
    >
      {message && <Bar key={message.number} {...message} />}
    </View>
  );
}

function Bar({ text, action }: SnackbarMessage) {
  const press = () => {
    current.set(null);
    action?.onPress();
  };
  return (
    <View style={styles.bar}>
      <BaseText color="#FFFFFF" style={styles.text}>
        {text}
      </BaseText>
      {action && (
        <Pressable accessibilityRole="button" onPress={press} style={styles.button}>
          <BaseText color={action.color} fontFamily="bold">
            {action.label}
          </BaseText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    zIndex: 1000,
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  bar: {
    width: '100%',
    maxWidth: 560,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingEnd: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.16)',
    backgroundColor: '#2B2B2B',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.24)',
  },
  text: { flex: 1, paddingVertical: 12, paddingEnd: 12 },
  button: {
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
