/*
 * Shows the found stores as a strip of tiles, with a link to the page of all stores.
 * `useStoreDirectory` loads the list into the page's state, `useFoundStores` gives the stores to
 * show, and the search flags in the page's state decide whether the strip appears. Presses leave
 * through `onAction`, as actions passed through `markFromOutside`.
 */
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { setAppState } from '@plovista/core/state/appState';
import { usePageState } from '@plovista/core/state/pageState';
import { markFromOutside } from '@plovista/core/template/outside';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { countStores } from '../directory/countStores';
import { type StoreMetaobject, storePicture, storeText } from '../directory/storeDirectory';
import { useStoreDirectory } from '../directory/useStoreDirectory';
import { useFoundStores } from '../search/searchState';

const { color, spacing } = HvnStyleTokens;

interface BrowseStoreProps {
  onAction?: OnAction;
  /** Dark words on light tiles, or the other way round. */
  isWhiteBackground?: boolean;
}

/** A phone needs this long to put the sheet away that the strip may stand in. */
const sheetTime = 500;

/** Several of these open in a row, and stores don't move. */
const aWhile = 5 * 60_000;

/** The stores that the shopper has found, side by side. */
export function BrowseStore({ onAction, isWhiteBackground = false }: BrowseStoreProps) {
  // Called for its effect alone: it fills the page's state, and its result is not needed here.
  // Strips opened within five minutes of a load share that answer.
  useStoreDirectory({ staleTime: aWhile });
  const stores = useFoundStores();
  const searchedTxt = usePageState((state) => state.searchTxt);
  const isCurrentLocation = usePageState((state) => state.isFromCurrentLocation);
  // Either a finished search or the shopper's own location will do. Until one of them is set, the
  // strip stays away even if there are stores.
  const isFound = usePageState((state) => state.findSearch === true || state.isFromCurrentLocation === true);
  // Stands below the hooks, which React needs to run in the same order on each render.
  if (!stores?.length || !isFound) return null;

  const ink = isWhiteBackground ? color.primaryBlack : color.white;
  // Uses the search text and location flag from the render in which the link was pressed, so a
  // change during the wait below doesn't reach the opened page.
  const viewAll = async () => {
    // The light strip may stand in the pincode sheet, so the sheet is closed and given 500 ms to
    // go before the page opens. The dark one opens the page at once.
    if (isWhiteBackground) {
      setAppState('showPincodeModal', false);
      await new Promise((resolve) => setTimeout(resolve, sheetTime));
    }
    const params = { searchedTxt, isCurrentLocation };
    await onAction?.(markFromOutside({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore', params }));
  };
  // Laying out the strip puts the keyboard away, so that it doesn't cover the stores just found.
  // This happens again whenever the strip's layout changes. `handled` lets a tile take the first
  // tap even while the keyboard is open.
  return (
    <View onLayout={() => Keyboard.dismiss()} style={styles.strip}>
      <View style={styles.head}>
        <HvnText face="medium" size="md" color={ink} accessibilityLiveRegion="polite">
          {`${countStores(stores.length)} near you`}
        </HvnText>
        <GuardedTouchable onPress={() => void viewAll()} hitSlop={14}>
          <HvnText color={ink} style={styles.link}>
            View All Stores
          </HvnText>
        </GuardedTouchable>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tiles}
      >
        {stores.map((store) => (
          <StoreTile key={store.node.id} store={store} isLight={isWhiteBackground} onAction={onAction} />
        ))}
      </ScrollView>
    </View>
  );
}

interface StoreTileProps {
  store: StoreMetaobject;
  /**
   * Chooses the tile's ground and the colour of its name together, so that the two keep their
   * contrast.
   */
  isLight: boolean;
  onAction?: OnAction;
}

function StoreTile({ store, isLight, onAction }: StoreTileProps) {
  // A store without a banner gets an empty box of the same height, which keeps the names in one
  // line across the strip.
  const picture = storePicture(store, 'store_banner');
  const url = storeText(store, 'store_share_button_url');
  return (
    <GuardedTouchable
      onPress={() => void onAction?.(markFromOutside({ action: 'OPEN_URL', params: { url } }))}
      style={[styles.tile, { backgroundColor: isLight ? color.txtBackground : color.bgBlack }]}
    >
      {picture ? (
        <UrlImage uri={picture} resizeMode="cover" style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      <HvnText size="small" color={isLight ? 'primaryBlack' : 'white'} numberOfLines={1} style={styles.name}>
        {storeText(store, 'store_name')}
      </HvnText>
    </GuardedTouchable>
  );
}

/** The same as a block of a page, on which it is dark unless the page says otherwise. */
export const BrowseStoreBlock = ({
  attributes,
  onAction,
}: BlockViewProps<{ isWhiteBackground?: boolean }>) => (
  <BrowseStore isWhiteBackground={attributes.isWhiteBackground === true} onAction={onAction} />
);

/**
 * `overflow: 'hidden'` cuts the picture to the tile's round corners.
 */
const styles = StyleSheet.create({
  strip: { gap: spacing.base },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.base },
  link: { textDecorationLine: 'underline' },
  tiles: { gap: spacing.base },
  tile: { width: 160, borderRadius: 4, overflow: 'hidden' },
  picture: { width: '100%', height: 80 },
  name: { padding: spacing.small },
});
