/*
 * Draws the orders as a radio group and keeps the mark in its own state. A press moves the mark
 * first and then hands the value to the caller. The selected order is read only on mounting, so a
 * later change from outside doesn't move the mark.
 */
import type { SortOption, SortValue } from '@plovista/shopify/blocks/filters/sort/SortOptionList';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { svgIcon } from '../../../icons/svgIcon';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface SortOptionListProps {
  /**
   * The first one is marked when the page has no order yet.
   */
  options: SortOption[];
  /** The order that the page has. */
  selectedSort?: unknown;
  onPress: (value: SortValue) => void;
}

/**
 * Strings, null and undefined all give undefined here. The comparison below therefore asks for an
 * id that is truthy, or 'created_at' and '-created_at' would count as the same order.
 */
const idOf = (value: unknown): unknown => (value as { id?: unknown } | null | undefined)?.id;
/** Search services describe an order anew each time, under the same id. */
const isSameOrder = (one: unknown, other: unknown): boolean =>
  one === other || (Boolean(idOf(one)) && idOf(one) === idOf(other));

export function SortOptionList({ options, selectedSort, onPress }: SortOptionListProps) {
  // An empty string counts as no order and falls to the first option. In a search, where 'Default'
  // has the value '', that still marks 'Default'.
  const [highlighted, setHighlighted] = useState(() => selectedSort || (options[0]?.value ?? ''));
  const choose = (value: SortValue) => {
    setHighlighted(value);
    onPress(value);
  };
  return (
    <View role="radiogroup">
      {options.map(({ id, label, value }, index) => {
        // Strings are compared untrimmed, because 'Default' and 'Date, New To Old' differ for a
        // collection only by a blank at the end.
        const isOn = isSameOrder(value, highlighted);
        // The theme's own orders carry no id, so their place in the list becomes the key.
        return (
          <AppTouchable
            key={id ?? index}
            accessibilityRole="radio"
            aria-checked={isOn}
            onPress={() => choose(value)}
            style={styles.line}
          >
            <View style={[styles.circle, isOn && styles.circleOn]}>{isOn ? <TickActive /> : <Tick />}</View>
            <HvnText face={isOn ? 'semiBold' : 'regular'} color={isOn ? 'primaryBlack' : 'lightText'}>
              {label}
            </HvnText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

/**
 * Both icons share this path and size, so a row doesn't shift when its mark changes; only the
 * colour differs.
 */
const tick = 'M4.2 9 0 4.8 1.3 3.5 4.2 6.4 10.7 0 12 1.3 4.2 9Z';
const TickActive = svgIcon(12, 9, [[color.primaryBlack, tick]]);
const Tick = svgIcon(12, 9, [[color.border1, tick]]);

const styles = StyleSheet.create({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    borderBottomWidth: 1,
    borderColor: '#8F8F8F33',
  },
  circle: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.6,
    borderColor: color.border1,
    borderRadius: 9,
  },
  circleOn: { borderColor: color.primaryBlack },
});
