import { usePageStateApi } from '@plovista/core/state/pageState';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { useCollectionFilter } from '@plovista/shopify/hooks/filters/useCollectionFilter';
import { useFilterModal } from '@plovista/shopify/hooks/filters/useFilterModal';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnButton } from '../../../ui/HvnButton';
import { FilterGroups } from './FilterGroups';
import { FilterModalHeader } from './FilterModalHeader';

const { color, spacing } = HvnStyleTokens;

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** What the list offers by now. The chips of a sale show it. */
    bottomFilters?: FilterGroup[];
  }
}

/** All that a list of products can be filtered by. What is chosen stays when the modal closes. */
export function FilterModal() {
  const { avilableFilters: groups, applyFilters, isNextFiltersLoading } = useCollectionFilter();
  const { isFilterModalShown, closeFilterModal } = useFilterModal();
  const pageState = usePageStateApi();
  useEffect(() => pageState.getState().setPageStateVar('bottomFilters', groups), [groups, pageState]);

  const apply = () => {
    applyFilters();
    closeFilterModal();
  };
  return (
    <AppModal
      placement="full"
      label="FILTERS"
      isVisible={isFilterModalShown === true}
      onClose={closeFilterModal}
    >
      <FilterModalHeader isLoading={isNextFiltersLoading === true} />
      <FilterGroups groups={groups} />
      <View style={styles.foot}>
        <HvnButton
          title="CLOSE"
          onPress={closeFilterModal}
          mainContainer={styles.button}
          container={styles.outlined}
          textStyle={styles.outlinedText}
        />
        <HvnButton title="APPLY" onPress={apply} mainContainer={styles.button} />
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    gap: spacing.base,
    padding: spacing.base,
    borderTopWidth: 1,
    borderColor: color.brightGray,
  },
  button: { flex: 1 },
  outlined: { backgroundColor: color.white },
  outlinedText: { color: color.primaryBlack },
});
