import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Stepper } from '../../stepper/Stepper';

/** The look of a bag with food in it: three lines of the same sample. */
export function GroceryCart() {
  const { color, spacing } = usePvThemeState();
  return (
    <View style={styles.page}>
      <ScrollView style={{ backgroundColor: color.light }}>
        <View style={{ gap: spacing.small, padding: spacing.base, backgroundColor: color.white }}>
          <View style={styles.line}>
            <PlovistaText category="highlighter1" status="demiDark">
              CART ITEMS
            </PlovistaText>
            <Button small status="white">
              <PlovistaText category="highlighter1" status="primary">
                +Add More
              </PlovistaText>
            </Button>
          </View>
          <SampleLine />
          <SampleLine />
          <SampleLine />
        </View>
      </ScrollView>
      <View
        style={{
          padding: spacing.base,
          borderTopWidth: 1,
          borderColor: color.light,
          backgroundColor: color.white,
        }}
      >
        <Button block status="primary">
          Proceed to Checkout
        </Button>
      </View>
    </View>
  );
}

function SampleLine() {
  const { color, spacing } = usePvThemeState();
  return (
    <View style={[styles.line, { paddingBottom: spacing.small, borderColor: color.light }, styles.ruled]}>
      <View style={styles.texts}>
        <PlovistaText status="demiDark">Ripe mangoes from the coast. A box of six.</PlovistaText>
        <PlovistaText category="highlighter2" status="demiDark">
          Picked this morning.
        </PlovistaText>
        <PlovistaText category="bodyParagraphBold">₹ 480</PlovistaText>
      </View>
      <Stepper count={1} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  ruled: { borderBottomWidth: 1 },
  texts: { flex: 1, gap: 4 },
});
