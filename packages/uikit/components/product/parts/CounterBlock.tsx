import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { CounterBlockAttributes as ThemeAttributes } from '@plovista/shopify/views/product/CounterBlock';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stepper } from '../../../stepper/Stepper';
import { BlockCard } from '../../cards/BlockCard';

type StepperProps = ComponentProps<typeof Stepper>;

interface CounterBlockAttributes
  extends Omit<ThemeAttributes, '__plovistaCustomStyles'>,
    Pick<StepperProps, 'step' | 'fullWidth' | 'themeColor'> {
  /** What the page keeps the number as. */
  id?: string;
  __plovistaCustomStyles?: Pick<
    NonNullable<ThemeAttributes['__plovistaCustomStyles']>,
    'container' | 'title'
  > & {
    stepper?: StepperProps['__plovistaCustomStyles'];
  };
}

type CounterBlockProps = Pick<BlockViewProps<CounterBlockAttributes>, 'attributes'> &
  Partial<Pick<BlockViewProps, 'pageDispatch'>>;

/** A number that the page keeps. Without one, a page's buttons buy a single piece, so it is told of all others. */
export function CounterBlock({ attributes, pageDispatch }: CounterBlockProps) {
  const { title = 'Select Count', id = 'quantity', step, fullWidth, themeColor } = attributes;
  const { __plovistaCustomStyles: custom = {} } = attributes;
  const { spacing, color } = usePvThemeState();
  const least = Number(attributes.min_value) || 1;
  const page = usePageStateApi();
  const [count, setCount] = useState(() => Math.max(least, Number(page.getState()[id]) || 0));
  const tell = (value: number) => pageDispatch?.({ type: 'set_value', name: id, value });
  const change = (value: number) => {
    setCount(value);
    tell(value);
  };
  const tellFirst = useEffectEvent(() => {
    if (count > 1) tell(count);
  });
  useEffect(() => tellFirst(), []);
  return (
    <BlockCard attributes={{}}>
      <View style={[styles.line, { padding: spacing.base, backgroundColor: color.white }, custom.container]}>
        <PlovistaText style={[styles.title, custom.title]}>{title}</PlovistaText>
        <Stepper
          count={count}
          minValue={least}
          maxValue={Number(attributes.max_value) || undefined}
          step={step}
          canDelete={false}
          fullWidth={fullWidth}
          themeColor={themeColor}
          onChange={change}
          __plovistaCustomStyles={custom.stepper}
        />
      </View>
    </BlockCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
});
