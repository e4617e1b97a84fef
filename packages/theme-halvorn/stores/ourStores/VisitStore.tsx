/*
 * Draws a fixed list of reasons to come. The panel reads the same search result as BrowseCity, so
 * it vanishes just when the notice about no stores appears.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { useFoundStores } from '../search/searchState';

const { color, spacing } = HvnStyleTokens;

/**
 * The icon's name is also the React key, so no two reasons may share one.
 */
const reasons = [
  { icon: 'user-check', text: 'Expert assistance from our store stylists' },
  { icon: 'scissors', text: 'Master tailor to get you the perfect fit' },
  { icon: 'layers', text: 'Hundreds of fabrics at your fingertips' },
  { icon: 'refresh-cw', text: 'Convenient alterations & exchanges' },
];

/** Why one should come. It is of no use where no store is near. */
export function VisitStore() {
  // Without a result the length is undefined, not 0, and the panel stays. Only an empty list hides
  // it, so both [] and nothing must keep their separate meanings.
  if (useFoundStores()?.length === 0) return null;
  return (
    <View style={styles.panel}>
      <HvnText face="medium" size="lg" accessibilityRole="header">
        Why you should visit our stores
      </HvnText>
      {reasons.map(({ icon, text }) => (
        <View key={icon} style={styles.reason}>
          <Icon name={icon} size={32} color={color.textOrange} />
          <HvnText style={styles.text}>{text}</HvnText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    margin: spacing.md,
    padding: spacing.md,
    borderRadius: 6,
    backgroundColor: color.backgroundYellow,
  },
  reason: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
