/*
 * Shows a fixed error message with a link beside it that calls `onPress`. It keeps no state:
 * whoever renders it decides when it appears and what is tried again.
 */
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

interface TryAgainProps {
  /**
   * Colours the message and the link alike.
   */
  ink?: string;
  onPress: () => void;
}

/** A line below a field whose answer has not come. */
export const TryAgain = ({ ink, onPress }: TryAgainProps) => (
  <View style={styles.line}>
    <HvnText color={ink} accessibilityLiveRegion="polite" style={styles.text}>
      Something went wrong
    </HvnText>
    <GuardedTouchable onPress={onPress} hitSlop={hitArea(20)}>
      <HvnText face="medium" color={ink} style={styles.link}>
        Try again
      </HvnText>
    </GuardedTouchable>
  </View>
);

/**
 * The message takes the free width, which pushes the link to the end of the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: HvnStyleTokens.spacing.base },
  text: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
