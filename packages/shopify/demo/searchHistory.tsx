/*
 * Puts a list of earlier searches at the top of the search page and draws it. The filter only adds
 * a block record; `SearchHistory` is the component registered elsewhere under that record's name.
 * It reads the queries from `useRecentSearch`, and a tap on one sends a product list action for
 * the same text.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { useRecentSearch } from '../hooks/search/useRecentSearch';

const history: BlockRecord = {
  name: 'demo/search-history',
  clientId: 'demo-search-history',
  attributes: { __display: '{{!pageState.searchInputValue}}' },
};

/** Shows earlier searches on the search page, as a plug-in for them does for a real shop. */
export function registerDemoSearchHistory(): void {
  // Returns a new page object instead of changing the one passed in, so a page that the app holds
  // doesn't collect a second copy when it is opened again. Other pages go through as they are.
  addFilter(
    'inapp-page-data-response',
    'demo-search-history',
    (page: InAppPageRecord, { pageId }: { pageId: string }) =>
      pageId === 'searchPage' ? { ...page, blocks: [history, ...(page.blocks ?? [])] } : page,
  );
}

export function SearchHistory({ onAction }: BlockViewProps) {
  const { queries } = useRecentSearch();
  // Without this the heading would stand above an empty list.
  if (queries.length === 0) return null;
  return (
    <View style={styles.list}>
      <ThemeText size="md" fontFamily="bold" accessibilityRole="header" style={styles.title}>
        Your past searches
      </ThemeText>
      {queries.map((text) => (
        <AppTouchable
          key={text}
          accessibilityLabel={text}
          onPress={() => {
            // The text goes out as the title and under both `searchQuery` and `search`, the two
            // names that `useSearchedText` looks for in a page's data.
            const params = { searchResult: true, title: text, searchQuery: text, search: text };
            void onAction?.({ action: 'LIST_PRODUCT', params });
          }}
          style={styles.row}
        >
          <Icon name="clock" size={18} color="#A1A1AA" />
          <ThemeText size="md" color="#212121" numberOfLines={1} style={styles.text}>
            {text}
          </ThemeText>
        </AppTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 16 },
  title: { paddingHorizontal: 16, paddingBottom: 4 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 15, paddingHorizontal: 19 },
  text: { flex: 1 },
});
