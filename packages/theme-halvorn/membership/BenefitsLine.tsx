/*
 * Sets a fixed list of benefits in a centred row that wraps where the width is too small.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/**
 * Shown in this order, with a dot before each one but the first. The dot lies in the same view as
 * the text after it, so a line break cannot part the two. The texts also serve as keys and must
 * differ.
 */
const benefits = ['10%Off', 'Concierge Services', 'Free Alterations'];

/** What members get, in one line. */
export const BenefitsLine = () => (
  <View style={styles.benefits}>
    {benefits.map((benefit, index) => (
      <View key={benefit} style={styles.benefit}>
        {index > 0 && <View style={styles.dot} />}
        <HvnText face="medium" size="mini">
          {benefit}
        </HvnText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  benefits: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  benefit: { flexDirection: 'row', alignItems: 'center' },
  dot: {
    width: 4,
    height: 4,
    marginHorizontal: spacing.small,
    borderRadius: 2,
    backgroundColor: color.textOrange,
  },
});
