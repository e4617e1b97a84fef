import { CheckBox } from '@plovista/ui/selection/CheckBox';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { FilterValue } from '../../../hooks/filters/types';
import { useSelectedFilterItem } from '../../../hooks/filters/useFilterOptions';
import type { FilterKindProps } from './filterKind';

interface ValueBoxProps extends Pick<FilterKindProps, 'filterKey' | 'selectFilter' | 'removeFilter'> {
  value: FilterValue;
  label: ReactNode;
  /** For a label that is no text. */
  accessibilityLabel?: string;
  /** It can't be ticked, though a tick that it has can go. */
  isBlocked?: boolean;
  activeColor?: string;
  testId?: string;
}

/** A value of a filter, to tick. */
export function ValueBox({
  filterKey,
  selectFilter,
  removeFilter,
  value,
  isBlocked,
  activeColor = '#000000',
  ...look
}: ValueBoxProps) {
  const chosen = useSelectedFilterItem({ filterKey, filterValueId: value.id });
  const isTicked = Boolean(chosen && chosen.id === value.id);
  return (
    <CheckBox
      {...look}
      small
      noMargin
      activeColor={activeColor}
      value={isTicked}
      disable={isBlocked === true && !isTicked}
      onValueChange={(isChosen) =>
        isChosen ? selectFilter(filterKey, value.id, value) : removeFilter(filterKey, value.id)
      }
      containerStyle={styles.line}
    />
  );
}

const styles = StyleSheet.create({ line: { minHeight: 44, alignItems: 'center', paddingVertical: 6 } });
