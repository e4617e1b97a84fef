import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { useBagOffer } from './bagOffer';

const { spacing } = HvnStyleTokens;

const red = '#e92020';

/** Tells a customer who can't be a member why the bag can't be paid. */
export function ErrorMessage() {
  const { isExcluded, hasMembership } = useBagOffer();
  if (!isExcluded || !hasMembership) return null;
  return (
    <View role="alert" style={styles.notice}>
      <Icon name="alert-circle" size={20} color={red} />
      <HvnText size="small" color={red} style={styles.text}>
        {'Membership Programme is not applicable for you. Please remove it. '}
      </HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    margin: spacing.md,
    padding: spacing.base,
    borderWidth: 1,
    borderColor: 'rgba(233, 32, 32, 0.2)',
    borderRadius: 4,
    backgroundColor: 'rgba(233, 32, 32, 0.1)',
  },
  text: { flex: 1, lineHeight: 18 },
});
