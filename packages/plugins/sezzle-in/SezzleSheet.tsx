/*
 * Explains payment in four parts in a modal: the logo, a heading, the plan with its dates, a few
 * promises and a button to a help page. The caller holds the visibility and supplies the interval
 * in days, which PaymentPlan turns into dates through paymentDays. The sheet keeps no state, so
 * both the close button and the modal itself report to the same onClose.
 */
import { openLink } from '@plovista/core/services/openLink';
import { serviceUrl } from '@plovista/platform/endpoints';
import { Button } from '@plovista/ui/buttons/Button';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SezzleLogo } from './SezzleLogo';
import { paymentDays } from './sezzlePlan';

interface SezzleSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /** From one payment to the next. */
  days: number;
}

/**
 * Used twice, as the modal's label and as the visible header, so the two can't drift apart.
 */
const heading = 'Sezzle it now. Pay us back later';

/**
 * Pairs of a bold line and the plain line under it. The bold one is also the React key, so no two
 * may be the same.
 */
const promises = [
  ['No Interest, Ever', ' Plus no fees if you pay on time'],
  ['No Impact to Your ', ' Credit Score'],
  ['Instant Approval', 'Decisions'],
];

/**
 * The address is put together at the press, not when the module loads.
 */
const openHelp = () => openLink(`${serviceUrl('sezzleHelp')}/support/solutions/81000185067`);

/** Tells how paying in four parts works. */
export const SezzleSheet = ({ isVisible, onClose, days }: SezzleSheetProps) => (
  <AppModal isVisible={isVisible} onClose={onClose} label={heading}>
    <View style={styles.card}>
      <CloseButton onPress={onClose} style={styles.close} />
      <ScrollView contentContainerStyle={styles.content}>
        <SezzleLogo size="xl" />
        <ThemeText size="lg" fontFamily="bold" accessibilityRole="header" style={styles.centered}>
          {heading}
        </ThemeText>
        <PaymentPlan days={days} />
        {promises.map(([promise, more]) => (
          <View key={promise}>
            <ThemeText fontFamily="bold" style={styles.centered}>
              {promise}
            </ThemeText>
            <ThemeText style={styles.centered}>{more}</ThemeText>
          </View>
        ))}
        <ThemeText style={styles.centered}>Just select "Sezzle" at checkout!</ThemeText>
        <Button title="learn more" isOutline color="#1B1B1B" onPress={openHelp} />
      </ScrollView>
    </View>
  </AppModal>
);

/**
 * Draws one column for each entry of paymentDays, numbered from 1, with a fixed 25% because the
 * parts are equal. With 14 days from 25 December the columns read today, 8th Jan, 22nd Jan and 5th
 * Feb. The day is the React key, so the dates have to differ; an interval of 0 would repeat them,
 * but planFor gives no plan for that. It may stand below SezzleSheet, which looks it up only on
 * rendering.
 */
const PaymentPlan = ({ days }: Pick<SezzleSheetProps, 'days'>) => (
  <View style={styles.plan}>
    {paymentDays(days).map((day, index) => (
      <View key={day} style={styles.step}>
        <ThemeText fontFamily="bold">25%</ThemeText>
        <View style={styles.circle}>
          <ThemeText color="#FFFFFF" fontFamily="medium">
            {String(index + 1)}
          </ThemeText>
        </View>
        <ThemeText size="sm">{day}</ThemeText>
      </View>
    ))}
  </View>
);

/**
 * The circle's radius is half its side of 36, which makes it round. Each step takes an equal share
 * of the row through flex: 1.
 */
const styles = StyleSheet.create({
  card: { flexShrink: 1, borderRadius: 18, backgroundColor: '#FFFFFF' },
  close: { alignSelf: 'flex-end' },
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingBottom: 24 },
  centered: { textAlign: 'center' },
  plan: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: '#8333D4',
  },
});
