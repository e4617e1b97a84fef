import { font } from '@plovista/app/ui/pageEngineStyles';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { usePageState } from '@plovista/core/state/pageState';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ShopifyDataSourceConfig } from '../../../data/requests/ShopifyDataSourceConfig';
import { useSortModal, useSortValue } from '../../../hooks/filters/useSorting';
import { type SortOption, SortOptionList } from './SortOptionList';

/** What a shop lays over the looks of the panel. */
export interface SortModalStyles {
  sortModal?: StyleProp<ViewStyle>;
  sortModalContainer?: StyleProp<ViewStyle>;
  sortModalHeaderContainer?: StyleProp<ViewStyle>;
  sortModalHeaderText?: StyleProp<TextStyle>;
  sortModalCloseButton?: StyleProp<ViewStyle>;
  sortModalCloseIcon?: StyleProp<TextStyle>;
  sortModalListContainer?: StyleProp<ViewStyle>;
  sortModalRadioColor?: string;
  sortModalRadioText?: StyleProp<TextStyle>;
}

const none: SortModalStyles = {};

/** The orders in which the page's product list can be shown. */
export function SortModal() {
  const { isSortModalShown, closeSortModal, context } = useSortModal();
  const { applySort, selectedSort } = useSortValue();
  const looks = useExtensionConfig('shopify', 'sortModalGroup', none);
  const search = usePageState((state) => valueAt(state.blockData, 'search'));
  const [, { item: options = [] }] = useDataSourceV2<SortOption[]>({
    dataSource: ShopifyDataSourceConfig.ProductSort({ ...(search ? { search } : {}), context }),
    enabled: true,
  });
  return (
    <AppModal
      placement="bottom"
      label="Sort By"
      cornerRadius={18}
      isVisible={isSortModalShown === true}
      onClose={closeSortModal}
    >
      <View style={[looks.sortModal, looks.sortModalContainer]}>
        <SortModalHeader onClose={closeSortModal} looks={looks} />
        <ScrollView contentContainerStyle={[styles.options, looks.sortModalListContainer]}>
          <SortOptionList
            options={options}
            selectedSort={selectedSort}
            color={looks.sortModalRadioColor ?? '#000000'}
            textStyles={looks.sortModalRadioText}
            onPress={(value, label) => applySort(value, { label })}
          />
        </ScrollView>
      </View>
    </AppModal>
  );
}

function SortModalHeader({ onClose, looks }: { onClose: () => void; looks: SortModalStyles }) {
  return (
    <View style={[styles.head, looks.sortModalHeaderContainer]}>
      <ThemeText
        size="md"
        color="#1B1B1B"
        accessibilityRole="header"
        style={[styles.title, looks.sortModalHeaderText]}
      >
        Sort By
      </ThemeText>
      <CloseButton
        testID="sort-close"
        size={20}
        color="#000000"
        onPress={onClose}
        style={looks.sortModalCloseButton}
        iconStyle={looks.sortModalCloseIcon}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: 20,
    paddingEnd: 8,
    paddingTop: 8,
  },
  title: { flexShrink: 1, fontFamily: font.family.bold },
  options: { paddingHorizontal: 20, paddingBottom: 16 },
});
