import { StyleSheet, View } from 'react-native';
import { listOf } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, dimensions, spacing } = HvnStyleTokens;

interface Offer {
  offerLabel?: string;
  offerDescription?: string;
}

/** What the shop gives on top at the moment, in the shopping bag. */
export function AppOffers() {
  const offers = listOf<Offer>('offers') ?? [];
  if (offers.length === 0) return null;
  return (
    <View style={styles.frame}>
      <HvnText face="medium" size="lg" accessibilityRole="header">
        Offers
      </HvnText>
      <View style={styles.box}>
        {offers.map(({ offerLabel, offerDescription }, index) => (
          <View key={index}>
            {index > 0 && <DashedLine />}
            <View style={styles.offer}>
              <HvnText face="medium">{offerLabel}</HvnText>
              <HvnText size="small" color="lightText">
                {offerDescription}
              </HvnText>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Phones dash only borders that go all the way round, so all but one edge of this one is cut off. */
const DashedLine = () => (
  <View style={styles.line}>
    <View style={[styles.dashed, styles.edge]} />
  </View>
);

const styles = StyleSheet.create({
  frame: { gap: spacing.base, marginHorizontal: spacing.md, marginTop: spacing.lg },
  dashed: { borderWidth: 1, borderStyle: 'dashed', borderColor: color.textExLight },
  box: { borderWidth: 1, borderStyle: 'dashed', borderColor: color.textExLight, borderRadius: 4 },
  offer: { gap: spacing.nano, padding: spacing.base },
  line: { alignSelf: 'center', width: dimensions.fullWidth - 56, height: 1, overflow: 'hidden' },
  edge: { height: 4, marginHorizontal: -1 },
});
