import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';

/** One earlier search, which a tap runs again. */
export function RecentSearchItem({ attributes, onAction }: BlockViewProps<{ query?: string }>) {
  const { query } = attributes;
  const search = () => {
    const params = { searchResult: true, title: query, searchQuery: query, search: query };
    void onAction?.({ action: 'LIST_PRODUCT', params });
  };
  return (
    <AppTouchable accessibilityLabel={query} onPress={search} style={styles.row}>
      <Icon name="clock" size={18} color="#A1A1AA" />
      <ThemeText size="md" color="#212121" numberOfLines={1} style={styles.text}>
        {query}
      </ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 15, paddingHorizontal: 19 },
  text: { flex: 1 },
});
