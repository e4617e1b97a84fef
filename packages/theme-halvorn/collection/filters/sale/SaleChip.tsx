import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ReactNode, Ref } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface SaleChipProps extends Omit<PressableProps, 'style' | 'children'> {
  title: string;
  titleColor: string;
  /** Puts a dot below it. */
  isMarked: boolean;
  ref?: Ref<View>;
  /** What stands beside the title. */
  children?: ReactNode;
}

export const SaleChip = ({ title, titleColor, isMarked, children, ...touchable }: SaleChipProps) => (
  <AppTouchable {...touchable} style={styles.chip}>
    <View>
      <View style={styles.title}>
        <HvnText size="nano" face="medium" color={titleColor}>
          {title}
        </HvnText>
      </View>
      <View style={[styles.dot, isMarked && styles.marked]} />
    </View>
    {children}
  </AppTouchable>
);

const styles = StyleSheet.create({
  chip: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.base },
  title: { paddingTop: spacing.nano },
  dot: {
    alignSelf: 'center',
    width: 4,
    height: 4,
    marginTop: 3,
    borderRadius: 2,
    backgroundColor: color.lightOrange,
  },
  marked: { backgroundColor: color.pink },
});
