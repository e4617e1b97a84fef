import { useTranslate } from '@plovista/app/theme/translations';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useFilterOptions, useIsAnyFilterSelected } from '../../../hooks/filters/useFilterOptions';
import type { FilterModalStyles } from './filterModalStyles';

interface FilterModalHeaderProps {
  /** While the offered filters follow the shopper's choice. */
  isLoading?: boolean;
  onClose: () => void;
  looks: FilterModalStyles;
}

export function FilterModalHeader({ isLoading, onClose, looks }: FilterModalHeaderProps) {
  const { clearSelectedFilters } = useFilterOptions();
  const isAnySelected = useIsAnyFilterSelected();
  const translate = useTranslate();
  return (
    <View style={[styles.head, looks.filterModalHeaderContainer]}>
      <CloseButton
        testID="filter-close"
        size={20}
        color="#000000"
        onPress={onClose}
        style={looks.filterModalCloseButton}
        iconStyle={looks.filterModalCloseButtonIcon}
      />
      <View style={[styles.title, looks.filterModalHeaderTextContainer]}>
        <ThemeText
          size="md"
          fontFamily="medium"
          accessibilityRole="header"
          style={looks.filterModalHeaderText}
        >
          Filters
        </ThemeText>
        {isLoading && (
          <ActivityIndicator size={16} color="#1B1B1B" accessibilityLabel={translate('Loading')} />
        )}
      </View>
      {isAnySelected && (
        <AppTouchable
          testID="filter-clear-all"
          onPress={clearSelectedFilters}
          style={[styles.clear, looks.filterModalHeaderClearButtonContainer]}
        >
          <ThemeText color="#FF0000" style={looks.filterModalHeaderClearButtonText}>
            Clear All
          </ThemeText>
        </AppTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: '#E9E6DF',
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  clear: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
