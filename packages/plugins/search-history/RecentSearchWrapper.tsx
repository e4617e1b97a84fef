import type { BlockViewProps } from '@plovista/app/types';
import { useRecentSearch } from '@plovista/shopify/hooks/search/useRecentSearch';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

/** The last searches of this phone, newest first, as they were when the page opened. */
export function RecentSearchWrapper({
  attributes,
  onAction,
  BlockItemRender,
}: BlockViewProps<{ title?: string }>) {
  const { queries } = useRecentSearch();
  if (queries.length === 0) return null;
  return (
    <View style={styles.list}>
      <ThemeText size="md" fontFamily="bold" accessibilityRole="header" style={styles.title}>
        {attributes.title || 'Your past searches'}
      </ThemeText>
      {queries.map((query) => (
        <BlockItemRender
          key={query}
          block={{
            name: 'plovista/recent-search-item',
            // What a shopper has typed is no template.
            attributes: { query, ___excludeParsing: ['query'] },
          }}
          onAction={onAction}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 16 },
  title: { paddingHorizontal: 16, paddingBottom: 4 },
});
