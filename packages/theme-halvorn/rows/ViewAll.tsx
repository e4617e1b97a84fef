import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet } from 'react-native';
import { CrossArrowSvg } from '../icons/CrossArrowSvg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

const height = 20;

/** The way from a few products to all of them, at the end of the line above them. */
export const ViewAll = ({ onPress }: { onPress: () => void }) => (
  <GuardedTouchable activeOpacity={0.6} onPress={onPress} hitSlop={hitArea(height)} style={styles.link}>
    <HvnText face="medium" size="small" color="primary">
      VIEW ALL
    </HvnText>
    <CrossArrowSvg color={color.primary} />
  </GuardedTouchable>
);

const styles = StyleSheet.create({
  link: { height, alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: spacing.nano },
});
