import { leavePage } from '@plovista/app/actions/leavePage';
import type { OnAction } from '@plovista/app/types';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, StyleSheet } from 'react-native';
import { AddPlanButton } from './AddPlanButton';
import { InsiderLine } from './InsiderLine';
import { colors, MembershipLogo } from './look';
import { PlanOptions } from './PlanOptions';
import { replacePlan } from './replacePlan';
import { usePlanChoice } from './usePlanChoice';

/** Lies over the bag, and closes once a plan is in it. */
export function MembershipPlanPopup({ onAction }: { onAction?: OnAction }) {
  const choice = usePlanChoice(onAction, async ({ product, variant }, run) => {
    const isIn = await replacePlan(
      { variant, product, updateCartPageStateRequired: true },
      {
        run,
        remove: ({ id }) => ({
          action: 'UPDATE_CART_QUANTITY',
          params: { product: { id }, quantity: 0 },
        }),
      },
    );
    if (isIn) await run(leavePage);
  });
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.panel}>
      <MembershipLogo />
      <InsiderLine before="JOIN" after="TO ENJOY" fontFamily="bold" style={styles.badge} />
      <ThemeText style={styles.centred}>
        Free Priority Shipping | Additional Discounts Exclusive Access | Gifts & More
      </ThemeText>
      <PlanOptions choice={choice} hasRings style={styles.plans} planStyle={() => styles.plan} />
      <ThemeText size="sm" style={styles.centred}>
        Your membership now gets automatically renewed on the last day of active plan.
      </ThemeText>
      <AddPlanButton choice={choice} isDimmed={!choice.chosen} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.paleGreen },
  panel: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  badge: { justifyContent: 'center', paddingVertical: 10, backgroundColor: '#FFFFFF' },
  centred: { textAlign: 'center' },
  plans: { gap: 8 },
  plan: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderColor: '#FFFFFF',
  },
});
