/*
 * Lists the ways to sort the products in a sheet, marks the current one and applies the one that
 * is pressed. The options come from the hook for the given search, while the open state and the
 * chosen value come from the sorting hooks.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet } from 'react-native';
import { useProductSort } from '../hooks/filters/useProductFilters';
import { useSortModal, useSortValue } from '../hooks/filters/useSorting';
import { colors, touchSize } from './look';
import { Sheet } from './Sheet';

export function SortSheet({ searchQuery }: { searchQuery?: string }) {
  // Until the options are there the list is empty, and the sheet then has just its title.
  const { sort = [] } = useProductSort({ searchQuery });
  // Compared with true below, so an unset state counts as closed.
  const { isSortModalShown, closeSortModal } = useSortModal();
  const { applySort, selectedSort } = useSortValue();
  return (
    <Sheet title="Sort" isOpen={isSortModalShown === true} close={closeSortModal}>
      {sort.map(({ label, value }) => {
        // With no sort selected, the option whose value is a single space counts as chosen. The
        // mark shows in the weight of the text, the check icon and the checked state for screen
        // readers.
        const isChosen = (selectedSort ?? ' ') === value;
        return (
          <BaseTouchable
            key={label}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-checked={isChosen}
            onPress={() => applySort(value, { label })}
            style={styles.option}
          >
            <BaseText fontFamily={isChosen ? 'medium' : 'regular'} color={colors.ink}>
              {label}
            </BaseText>
            <Icon name={isChosen ? 'check' : undefined} color={colors.clay} />
          </BaseTouchable>
        );
      })}
    </Sheet>
  );
}

/**
 * Pushes the label and the check to opposite ends of the row.
 */
const styles = StyleSheet.create({
  option: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
