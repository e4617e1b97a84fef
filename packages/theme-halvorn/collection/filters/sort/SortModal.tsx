/*
 * Lists the available orders in a bottom sheet and applies the one that is pressed. Whether the
 * sheet is shown and which order is selected both come from shared hooks, so this component keeps
 * no state.
 */
import { useSortModal, useSortValue } from '@plovista/shopify/hooks/filters/useSorting';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ScrollView, StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { SortOptionList } from './SortOptionList';
import { useSortOptions } from './sortOptions';

const { spacing } = HvnStyleTokens;

/** The orders in which a list of products can be shown. */
export function SortModal({ pageId }: { pageId?: string }) {
  const { isSortModalShown, closeSortModal, context } = useSortModal();
  const { applySort, selectedSort } = useSortValue();
  // Only the id 'searchPage' brings the search service's values and drops 'Featured'; any other
  // id, or none, gets the collection's.
  const options = useSortOptions(pageId === 'searchPage', context);
  return (
    <AppModal
      placement="bottom"
      label="SORT"
      cornerRadius={20}
      dim={0.1}
      isVisible={isSortModalShown === true}
      onClose={closeSortModal}
    >
      <ScrollView contentContainerStyle={styles.options}>
        <SortOptionList options={options} selectedSort={selectedSort} onPress={(value) => applySort(value)} />
      </ScrollView>
    </AppModal>
  );
}

const styles = StyleSheet.create({ options: { padding: spacing.md } });
