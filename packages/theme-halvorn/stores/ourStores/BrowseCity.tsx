/*
 * Shows a spinner, the grid of cities or the cards of found stores, whichever the page's state
 * calls for. The directory feeds the grid, while what a search has found arrives through
 * useFoundStores, so the two can load and fail apart from each other. Presses inside the grid and
 * the cards go out through the onAction that is handed down.
 */
import { ListEnd } from '@plovista/app/list/ListEnd';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { type StoreDirectory, useStoreDirectory } from '../directory/useStoreDirectory';
import { isSearchActive, useFoundStores } from '../search/searchState';
import { CityGrid, CityGridSkeleton } from './CityGrid';
import { NoStoresFound } from './NoStoresFound';
import { StoreList } from './StoreList';

const { color, spacing } = HvnStyleTokens;

/** The cities that have stores or, once the shopper has searched, the stores that were found. */
export function BrowseCity({
  attributes: { searchedTxt },
  onAction,
}: BlockViewProps<{ searchedTxt?: string }>) {
  const translate = useTranslate();
  // All hooks stand above the early return for the spinner, because React needs the same hooks in
  // the same order on each render.
  const directory = useStoreDirectory();
  // Unset counts as not ready, so the spinner stays until something writes false. OurStorePage
  // does so itself when it opens without a search.
  const isReady = usePageState((state) => state.isLoading === false);
  const isActive = usePageState(isSearchActive);
  const isNearby = usePageState((state) => state.isFromCurrentLocation === true);
  // Nullish means that there is no result to show, an empty list that a search found nothing. The
  // latter swaps the heading for the notice.
  const found = useFoundStores();
  if (!isReady) {
    return (
      <ActivityIndicator
        size="small"
        color={color.primaryBlack}
        accessibilityLabel={translate('Loading')}
        style={styles.spinner}
      />
    );
  }
  return (
    <View style={styles.section}>
      {found?.length === 0 ? (
        <NoStoresFound isNearby={isNearby} />
      ) : (
        <HvnText face="medium" size="lg" accessibilityRole="header">
          {found ? 'Stores' : 'Browse By Cities'}
        </HvnText>
      )}
      {!searchedTxt && !isActive && <Cities {...directory} onAction={onAction} />}
      {found && <StoreList stores={found} onAction={onAction} />}
    </View>
  );
}

function Cities({ stores, hasFailed, reload, onAction }: StoreDirectory & { onAction?: OnAction }) {
  // A list that is there wins over hasFailed, so a failure does not take away cities that are
  // already known.
  if (stores) return <CityGrid stores={stores} onAction={onAction} />;
  return hasFailed ? <ListEnd isLoading={false} hasFailed retry={reload} /> : <CityGridSkeleton />;
}

const styles = StyleSheet.create({
  spinner: { height: 160 },
  section: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
});
