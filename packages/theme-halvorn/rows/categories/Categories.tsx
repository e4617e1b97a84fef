import type { BlockViewProps } from '@plovista/app/types';
import { listLife } from '@plovista/core/dataSources/queries';
import { logError } from '@plovista/core/log/developerLog';
import { queryClient } from '@plovista/core/services/queryClient';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { markFromOutside } from '@plovista/core/template/outside';
import { distanceFromStart } from '@plovista/platform/sidewaysScroll';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Metafield, parseIds, readMetafield } from '../../product/metafields';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { type CategoryChip, chipOf, handleIn, urlOf } from './categoryChip';
import { GetMetaObjects } from './GetMetaObjects';

const { color, spacing } = HvnStyleTokens;

interface ChipCollection {
  collection_category_items?: Metafield;
  onlineStoreUrl?: string | null;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    categories?: CategoryChip[];
    categoriesLoading?: boolean;
  }
}

const loadChips = (ids: string[]): Promise<CategoryChip[]> =>
  queryClient.fetchQuery({
    queryKey: ['collection-chips', ids],
    queryFn: async () => payloadOf(await GetMetaObjects(ids)).nodes.map(chipOf),
    // Chips that came after their list would push it away from the tapping finger.
    staleTime: listLife,
  });

/** Loads the chips once, for the collection that the page shows first. They are kept in the page's state. */
function useCategories(ids: string[]): CategoryChip[] {
  const page = usePageStateApi();
  const chips = usePageState((state) => state.categories);
  const [isLoaded, setLoaded] = useState(false);
  const hasAsked = useRef(false);
  const names = ids.join();
  useEffect(() => {
    if (!names || hasAsked.current) return;
    hasAsked.current = true;
    const { setPageState } = page.getState();
    setPageState({ categoriesLoading: true });
    loadChips(names.split(','))
      .then((categories) => setPageState({ categories, categoriesLoading: false }))
      .catch((error) => {
        logError('fetch metaobjects error', error);
        setPageState({ categoriesLoading: false });
      })
      .finally(() => setLoaded(true));
  }, [names, page]);
  return (isLoaded && chips) || [];
}

/** Leads from a collection to its neighbours. */
export function Categories({ attributes, onAction }: BlockViewProps) {
  const { collection } = (attributes.blockItem ?? {}) as { collection?: ChipCollection | null };
  const chips = useCategories(readMetafield(collection?.collection_category_items, parseIds, []));
  const [strip, setStrip] = useState({ width: 0, height: 0 });
  const [contentWidth, setContentWidth] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  if (chips.length === 0) return null;

  const open = (chip: CategoryChip) => {
    const collectionHandle = handleIn(urlOf(chip));
    if (!collectionHandle) return;
    void onAction?.(markFromOutside({ action: 'OPEN_COLLECTION', params: { collectionHandle } }));
  };
  return (
    <View style={styles.block}>
      <ScrollView
        testID="categories"
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setStrip(nativeEvent.layout)}
        onContentSizeChange={setContentWidth}
        // Rounded positions may end a little before the content does.
        onScroll={({ nativeEvent }) =>
          setAtEnd(distanceFromStart(nativeEvent) + strip.width >= contentWidth - 1)
        }
        contentContainerStyle={styles.chips}
      >
        {chips.map((chip, index) => {
          const url = urlOf(chip);
          const isActive = Boolean(url) && url === collection?.onlineStoreUrl;
          return (
            <GuardedTouchable
              key={index}
              onPress={() => open(chip)}
              {...choiceState(isActive)}
              style={styles.chip}
            >
              <HvnText size="mini" color={isActive ? '#151515' : '#5B5B5BCC'}>
                {chip.display_name?.toUpperCase()}
              </HvnText>
              {chip.link ? (
                <View style={[styles.dot, { backgroundColor: isActive ? color.darkOrange : color.white }]} />
              ) : null}
            </GuardedTouchable>
          );
        })}
      </ScrollView>
      {contentWidth > strip.width && !isAtEnd && (
        <View testID="more-categories" style={[styles.fade, { height: strip.height }]} />
      )}
      <View style={styles.separator} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { zIndex: 1, backgroundColor: color.white },
  chips: { gap: spacing.md, paddingHorizontal: spacing.md },
  chip: { minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: spacing.nano },
  dot: { width: 4, height: 4, borderRadius: 2 },
  fade: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: 40,
    backgroundColor: '#FFFFFF99',
    pointerEvents: 'none',
  },
  separator: { height: 1, backgroundColor: '#8F8F8F33' },
});
