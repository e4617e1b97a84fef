/*
 * Draws the search field with what belongs under it: recent searches while it is open and empty,
 * suggested queries and products once something is typed. Typing changes local state alone; the
 * shop's query changes when a text is submitted, a suggested or recent query is pressed, or the
 * field is cleared. All of these go through one search function, which also resets the filters and
 * closes the suggestions. Pressing a suggested product skips that and dispatches an action to open
 * it.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { emitEvent } from '@plovista/core/hooks/events';
import { usePageState } from '@plovista/core/state/pageState';
import { useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useProductFilterActions } from '../hooks/filters/usePageFilterActions';
import { usePredictiveSearch } from '../hooks/search/usePredictiveSearch';
import { useRecentSearch } from '../hooks/search/useRecentSearch';
import { useSearch } from '../hooks/search/useSearch';
import { colors, touchSize } from './look';

interface OpenedSearch {
  searchQuery?: string;
  search?: string;
}

/** The search that the page shows: the shopper's last one, else the one that it was opened with. */
function useSearchedText(): string {
  const { query } = useSearch();
  const opened = usePageState((state) => state.blockData) as OpenedSearch | null | undefined;
  // The test is for a string and not for a filled one, so a search that the shopper has cleared
  // stays cleared instead of falling back to the one the page was opened with. Of the two opening
  // fields, searchQuery goes before search.
  return typeof query === 'string' ? query : (opened?.searchQuery ?? opened?.search ?? '');
}

/** Searches the shop from above its products, with suggestions while the shopper types. */
export function SearchBox({ onAction }: BlockViewProps) {
  const searched = useSearchedText();
  // The state stays undefined until the shopper types or searches, and until then the field
  // follows the searched text. The default applies to undefined alone, so a field that was emptied
  // by hand stays empty.
  const [typed = searched, setTyped] = useState<string>();
  const { setQuery } = useSearch();
  const { clearAllFilters } = useProductFilterActions();
  const [isOpen, setIsOpen] = useState(false);
  // A closed field asks with an empty text, so the search already shown on the page is not looked
  // up for suggestions.
  const { results, isLoading } = usePredictiveSearch(isOpen ? typed : '');

  // The single way to start or clear a search. The text is a parameter because a pressed row
  // supplies its own, which need not be what stands in the field.
  const search = (text: string) => {
    const query = text.trim();
    // Puts the cleaned text back in the field: "  linen " becomes "linen", and a pressed
    // suggestion replaces the half-typed word.
    setTyped(query);
    setQuery(query);
    // Another list has other filters.
    clearAllFilters();
    // Clearing also comes through here with an empty text, and that is not announced as a search.
    if (query) emitEvent('product.search', query);
    setIsOpen(false);
    Keyboard.dismiss();
  };

  return (
    <View style={styles.bar}>
      <View style={[styles.field, isOpen && styles.open]}>
        <Icon name="search" color={colors.slate} />
        <TextInput
          value={typed}
          onChangeText={setTyped}
          onFocus={() => setIsOpen(true)}
          onSubmitEditing={() => search(typed)}
          placeholder="Linen, shirts, ties …"
          placeholderTextColor={colors.slate}
          accessibilityLabel="Search the shop"
          returnKeyType="search"
          style={styles.input}
        />
        {isLoading && <ActivityIndicator size="small" color={colors.slate} accessibilityLabel="Searching" />}
        {(typed !== '' || isOpen) && (
          <BaseTouchable
            accessibilityLabel="Clear the search"
            onPress={() => search('')}
            style={styles.clear}
          >
            <Icon name="x" color={colors.ink} />
          </BaseTouchable>
        )}
      </View>
      {isOpen && !typed && <RecentSearches search={search} />}
      {isOpen && results && (
        <View>
          {results.queries?.slice(0, 4).map(({ text }) => (
            <Row key={text} iconName="search" label={text} onPress={() => search(text)} />
          ))}
          {results.products?.slice(0, 4).map(({ id, title }) => (
            <Row
              key={id}
              iconName="tag"
              label={title}
              onPress={() => void onAction?.({ action: 'OPEN_PRODUCT', productId: id })}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * A component of its own so that its hook runs just while the list is called for. It shows the
 * first five texts and, below them, a row that clears the stored ones; with none stored it draws
 * nothing.
 */
function RecentSearches({ search }: { search: (text: string) => void }) {
  const { queries, clearQueries } = useRecentSearch();
  if (queries.length === 0) return null;
  return (
    <View>
      {queries.slice(0, 5).map((text) => (
        <Row key={text} iconName="clock" label={text} onPress={() => search(text)} />
      ))}
      <Row iconName="trash-2" label="Forget these searches" onPress={() => void clearQueries()} />
    </View>
  );
}

/**
 * Shared by recent searches and suggestions. A long label is cut to one line on screen, but a
 * screen reader still gets the full text.
 */
function Row({ iconName, label, onPress }: { iconName: string; label: string; onPress: () => void }) {
  return (
    <BaseTouchable accessibilityLabel={label} onPress={onPress} style={styles.row}>
      <Icon name={iconName} size={16} color={colors.slate} />
      <BaseText color={colors.ink} numberOfLines={1} style={styles.label}>
        {label}
      </BaseText>
    </BaseTouchable>
  );
}

/**
 * The field has a border even when closed, in its own background colour, so opening it changes the
 * colour without shifting the layout by a pixel.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: 16, paddingTop: 12, backgroundColor: colors.paper },
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 16,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  open: { borderColor: colors.ink },
  // The field around it shows that it has the focus.
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: 8,
    fontSize: 16,
    color: colors.ink,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  row: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  label: { flexShrink: 1 },
});
