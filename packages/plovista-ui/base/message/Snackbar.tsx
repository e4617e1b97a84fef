import { footHeight } from '@plovista/app/page/screenFoot';
import { BaseText } from '@plovista/app/ui/BaseText';
import { type ShortMessage, shortMessage } from '@plovista/app/ui/shortMessage';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MessageRegion } from './MessageRegion';

/** Milliseconds for which a message shows. */
export const shortDuration = 3000;

/** At least this far up, which also clears the buttons at the foot of a dialog. */
const lowestPlace = 76;
const gap = 12;

/** Draws short messages over everything beside it. The app mounts it once, and each modal its own. */
export function SnackbarHost({ isInModal = false }) {
  const { bottom } = useSafeAreaInsets();
  // Leaves the bars free with which shoppers buy, check out and change tabs: they may want to press again at once.
  const foot = footHeight.useValue();
  const distance = Math.max(bottom + lowestPlace, isInModal ? 0 : foot + gap);
  return (
    <MessageRegion
      place={shortMessage}
      duration={shortDuration}
      Message={Bar}
      style={[styles.host, { paddingBottom: distance }]}
      pointerEvents="box-none"
    />
  );
}

function Bar({ text, action }: ShortMessage) {
  const press = () => {
    shortMessage.withdraw();
    action?.onPress();
  };
  return (
    // What lies beneath the words can still be pressed.
    <View style={styles.bar} pointerEvents="box-none">
      <View style={styles.text} pointerEvents="none">
        <BaseText color="#FFFFFF">{text}</BaseText>
      </View>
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
