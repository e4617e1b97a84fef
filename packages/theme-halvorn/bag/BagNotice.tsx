import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { spacing } = HvnStyleTokens;

const red = '#e92020';

/** Says why the bag, or a line of it, can't stay as it is. */
export const BagNotice = ({ text }: { text: string }) => (
  <View role="alert" style={styles.notice}>
    <Icon name="alert-circle" size={20} color={red} />
    <HvnText size="small" color={red} style={styles.text}>
      {text}
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.base,
    borderWidth: 1,
    borderColor: 'rgba(233, 32, 32, 0.2)',
    borderRadius: 4,
    backgroundColor: 'rgba(233, 32, 32, 0.1)',
  },
  text: { flex: 1, lineHeight: 18 },
});
