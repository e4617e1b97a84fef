import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { AddPlanButton } from './AddPlanButton';
import { InsiderLine } from './InsiderLine';
import { colors } from './look';
import { PlanOptions } from './PlanOptions';
import { replacePlan } from './replacePlan';
import { usePlanChoice } from './usePlanChoice';

/** Where one becomes a member, below what members have of it. */
export function MarivoInsiderFooter({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const choice = usePlanChoice(onAction, ({ product, variant }, run) =>
    replacePlan({ variant, product: product.node }, { run }),
  );
  return (
    <View style={styles.ground}>
      <View style={styles.panel}>
        <InsiderLine before="BECOME AN" after="MEMBER NOW!" fontFamily="bold" style={styles.badge} />
        <PlanOptions
          choice={choice}
          style={styles.plans}
          planStyle={(isChosen) => [styles.plan, isChosen && styles.chosen]}
        />
        <AddPlanButton choice={choice} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { padding: 16, backgroundColor: colors.paleGreen },
  panel: { gap: 16, padding: 16, backgroundColor: '#FFFFFF' },
  badge: { justifyContent: 'center', paddingVertical: 8, backgroundColor: colors.paleGreen },
  plans: { flexDirection: 'row', gap: 12 },
  plan: { flex: 1, alignItems: 'center', gap: 4, padding: 12, borderColor: colors.border },
  chosen: { borderColor: colors.ink },
});
