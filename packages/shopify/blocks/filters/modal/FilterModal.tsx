import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { useCollectionFilter } from '../../../hooks/filters/useCollectionFilter';
import { useFilterModal } from '../../../hooks/filters/useFilterModal';
import { FilterGroupTabs } from './FilterGroupTabs';
import { FilterModalHeader } from './FilterModalHeader';
import { useFilterModalStyles } from './filterModalStyles';

/** Every filter of the page's product list. The list follows when the shopper applies what is ticked. */
export function FilterModal() {
  const { avilableFilters: groups, applyFilters, isNextFiltersLoading } = useCollectionFilter();
  const { isFilterModalShown, closeFilterModal, filterModalInitialTabName } = useFilterModal();
  const looks = useFilterModalStyles();
  const apply = () => {
    applyFilters();
    closeFilterModal();
  };
  return (
    <AppModal
      placement="full"
      label="Filters"
      isVisible={isFilterModalShown === true}
      onClose={closeFilterModal}
    >
      <View
        style={[
          styles.fill,
          looks.filterModalWrapperContainer,
          looks.filterModal,
          looks.filterModalContainer,
        ]}
      >
        <FilterModalHeader isLoading={isNextFiltersLoading} onClose={closeFilterModal} looks={looks} />
        {groups.length > 0 && (
          <>
            <FilterGroupTabs groups={groups} initialTabName={filterModalInitialTabName} looks={looks} />
            <View style={[styles.foot, looks.filterModalApplyButtonWrapperContainer]}>
              <AppTouchable
                testID="filter-apply"
                onPress={apply}
                style={({ pressed }) => [
                  styles.apply,
                  looks.filterModalApplyButtonContainer,
                  pressed && styles.pressed,
                ]}
              >
                <ThemeText
                  size="md"
                  fontFamily="medium"
                  color="#FFFFFF"
                  style={looks.filterModalApplyButtonText}
                >
                  Apply Filters
                </ThemeText>
              </AppTouchable>
            </View>
          </>
        )}
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  foot: { padding: 12, borderTopWidth: 1, borderTopColor: '#E9E6DF' },
  apply: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#000000',
  },
  pressed: { opacity: 0.8 },
});
