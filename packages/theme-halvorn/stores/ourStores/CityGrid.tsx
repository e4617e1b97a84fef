/*
 * Groups the stores by city and draws a card for each group. A press filters the full list again
 * and sends the matching stores along in the action, where DetailStoreList picks them up from its
 * attributes. CityGridSkeleton shares the card's style, so the layout is the same while the stores
 * load.
 */
import type { OnAction } from '@plovista/app/types';
import { markFromOutside } from '@plovista/core/template/outside';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { countStores } from '../directory/countStores';
import { groupStoresByCity } from '../directory/groupStoresByCity';
import { type StoreMetaobject, storeText } from '../directory/storeDirectory';

const { color, spacing } = HvnStyleTokens;

interface CityGridProps {
  stores: StoreMetaobject[];
  onAction?: OnAction;
}

/** Each city leads to its stores. */
export function CityGrid({ stores, onAction }: CityGridProps) {
  const open = (city: string) => {
    // The match is exact, so groupStoresByCity has to give the city as storeText reads it. A name
    // that was tidied up on the way would open a page without stores.
    const storeList = stores.filter((store) => storeText(store, 'city') === city);
    const params = { title: `${city} Stores`, storeList };
    // Without an onAction the press does nothing. The result is dropped, as nothing here waits for
    // the page to open.
    void onAction?.(markFromOutside({ action: 'OPEN_INAPP_PAGE', pageId: 'StoreDetails', params }));
  };
  // The city is the key, so each may come only once among the groups.
  return (
    <View style={styles.grid}>
      {groupStoresByCity(stores).map(({ city, cityBanner, count }) => (
        <GuardedTouchable key={city} onPress={() => open(city)} style={styles.card}>
          {cityBanner ? (
            <UrlImage uri={cityBanner} resizeMode="cover" style={styles.banner} />
          ) : (
            <View style={styles.banner} />
          )}
          <View style={styles.words}>
            <HvnText face="medium" size="md" numberOfLines={1}>
              {city}
            </HvnText>
            <HvnText size="small" color="lightText">
              {countStores(count)}
            </HvnText>
          </View>
        </GuardedTouchable>
      ))}
    </View>
  );
}

/** Keeps the place of the cities that are on their way. */
export const CityGridSkeleton = () => (
  <View style={styles.grid}>
    {[1, 2, 3, 4].map((place) => (
      <View key={place} style={[styles.card, styles.waiting]} />
    ))}
  </View>
);

/**
 * Two cards take 96% of a row and leave 4% between them; a third wraps. A single last card stays
 * at the start of its row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.md },
  card: {
    width: '48%',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: color.brightGray,
    borderRadius: 6,
    backgroundColor: color.white,
  },
  waiting: { height: 160, backgroundColor: color.txtBackground },
  banner: { width: '100%', height: 100, backgroundColor: color.bgNew },
  words: { padding: spacing.base, gap: 2 },
});
