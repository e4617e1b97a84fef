import { ListEnd } from '@plovista/app/list/ListEnd';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from './look';
import type { PlanChoice } from './usePlanChoice';

interface PlanOptionsProps {
  choice: PlanChoice;
  /** Draws a ring at the end of each plan, which fills when that is chosen. */
  hasRings?: boolean;
  style?: StyleProp<ViewStyle>;
  planStyle: (isChosen: boolean) => StyleProp<ViewStyle>;
}

/** The plans, of which the shopper chooses one. */
export function PlanOptions({ choice, hasRings = false, style, planStyle }: PlanOptionsProps) {
  const { plans, isLoading, hasFailed, reload, chosen, choose } = choice;
  if (isLoading || hasFailed) return <ListEnd isLoading={isLoading} hasFailed={hasFailed} retry={reload} />;
  return (
    <View accessibilityRole="radiogroup" style={style}>
      {plans.map((plan) => {
        const isChosen = plan === chosen;
        return (
          <AppTouchable
            key={plan.variant.node.id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => choose(plan)}
            style={[styles.plan, planStyle(isChosen)]}
          >
            <ThemeText size="sm" style={hasRings ? styles.title : styles.centred}>
              {plan.title}
            </ThemeText>
            <ThemeText fontFamily="bold">{plan.price}</ThemeText>
            {hasRings && <View style={[styles.ring, isChosen && styles.chosenRing]} />}
          </AppTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  plan: { minHeight: 44, borderWidth: 1, backgroundColor: '#FFFFFF' },
  title: { flex: 1 },
  centred: { textAlign: 'center' },
  ring: { width: 18, height: 18, borderWidth: 1, borderRadius: 9, borderColor: colors.border },
  chosenRing: { borderColor: colors.chosenBorder, backgroundColor: colors.ink },
});
