import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { isTrue } from '@plovista/core/switches';
import { entriesOf } from '@plovista/core/template/toList';
import type { CoreDispatch } from '@plovista/core/types';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { DropDown } from '@plovista/ui/inputs/DropDown';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockCard } from '../cards/BlockCard';

interface SellingPlan {
  id: string;
  name: string;
}

interface RadioSelectAttributes {
  label?: string;
  /** The plans by which a product can be subscribed to, as the shop's API gives them. */
  data?: { edges?: { node: { sellingPlan: SellingPlan } }[] };
  /** Leaves only the subscription. */
  hideDefault?: unknown;
}

type RadioSelectProps = Pick<BlockViewProps<RadioSelectAttributes>, 'attributes' | 'pageDispatch'>;

/** Once, or by one of the shop's plans. The page's state has the plan. */
export function RadioSelect({ attributes, pageDispatch }: RadioSelectProps) {
  const { label = 'Mode of purchase', data, hideDefault } = attributes;
  const plans = entriesOf(data?.edges).map(({ node }) => node.sellingPlan);
  const onlyPlans = isTrue(hideDefault) && plans.length > 0;
  return (
    <BlockCard attributes={{ title: label }}>
      <PlanChoice
        // Other plans are another choice.
        key={plans.map(({ id }) => id).join()}
        plans={plans}
        onlyPlans={onlyPlans}
        pageDispatch={pageDispatch}
      />
    </BlockCard>
  );
}

interface PlanChoiceProps {
  plans: SellingPlan[];
  onlyPlans: boolean;
  pageDispatch: CoreDispatch;
}

function PlanChoice({ plans, onlyPlans, pageDispatch }: PlanChoiceProps) {
  const { color } = usePvThemeState();
  const [first] = plans;
  const [planId, setPlanId] = useState(onlyPlans && first ? first.id : null);
  const tell = useEffectEvent(() =>
    pageDispatch({ type: 'SET_VALUE', name: 'subscrtiption', value: planId }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another plan is what there is to tell
  useEffect(() => tell(), [planId]);
  return (
    <View accessibilityRole="radiogroup" style={[styles.options, { borderColor: color.light }]}>
      {!onlyPlans && (
        <Option label="One Time purchase" isChosen={planId === null} onPress={() => setPlanId(null)} />
      )}
      {first && (
        <Option label="Subscribe" isChosen={planId !== null} onPress={() => setPlanId(planId ?? first.id)}>
          <DropDown
            options={plans.map(({ id, name }) => ({ label: name, value: id }))}
            value={planId}
            onChange={({ value }) => setPlanId(value)}
            name="Plan"
            iconColors={[color.demiDark, color.dark]}
            height={44}
            listProps={{ search: false }}
          />
        </Option>
      )}
    </View>
  );
}

interface OptionProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function Option({ label, isChosen, onPress, children }: OptionProps) {
  const { color } = usePvThemeState();
  const tone = isChosen ? color.primary : color.grey;
  return (
    <View style={{ backgroundColor: `${tone}0D` }}>
      <AppTouchable accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.option}>
        <Icon name={isChosen ? 'check-circle' : 'circle'} size={16} color={tone} />
        <PlovistaText category="bodyParagraphBold">{label}</PlovistaText>
      </AppTouchable>
      {children ? <View style={styles.plans}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { marginHorizontal: 12, marginBottom: 12, borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  plans: { paddingHorizontal: 12, paddingBottom: 8 },
});
