import { useTranslate } from '@plovista/app/theme/translations';
import { useFilterOptions } from '@plovista/shopify/hooks/filters/useFilterOptions';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';
import { useHasChoice } from '../useHasChoice';

const { color, spacing } = HvnStyleTokens;

/** `isLoading` while the groups follow what the shopper has chosen. */
export function FilterModalHeader({ isLoading }: { isLoading: boolean }) {
  const { clearSelectedFilters } = useFilterOptions();
  const hasChoice = useHasChoice();
  const translate = useTranslate();
  return (
    <View style={styles.head}>
      <HvnText size="md" face="semiBold" accessibilityRole="header">
        FILTERS
      </HvnText>
      {isLoading && (
        <ActivityIndicator size={18} color={color.dark} accessibilityLabel={translate('Loading')} />
      )}
      {hasChoice && (
        <AppTouchable onPress={clearSelectedFilters} style={styles.clear}>
          <HvnText size="mini" face="medium" color="darkOrange">
            CLEAR ALL
          </HvnText>
        </AppTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.md,
    borderBottomWidth: 1,
    borderColor: color.brightGray,
  },
  clear: { minHeight: 44, justifyContent: 'center', marginStart: 'auto' },
});
