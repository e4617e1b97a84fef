/*
 * Draws one store from its metaobject and turns each press into an action for onAction: the map,
 * the call and the rating open a URL, the share button hands one on. The texts come straight from
 * the store, whereas the rating is asked of the map service by a component of its own. The card is
 * therefore complete without it, and the rating joins once it arrives.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { goodFor } from '@plovista/core/services/queryClient';
import { markFromOutside } from '@plovista/core/template/outside';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { StarSvg } from '../../icons/StarSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { type StoreMetaobject, storePicture, storeText } from '../directory/storeDirectory';
import { getPlaceDetails } from '../places/mapService';

const { color, spacing } = HvnStyleTokens;

interface StoreCardProps {
  item: StoreMetaobject;
  onAction?: OnAction;
}

/** A store with its rating, where it is and when it is open, and the ways to get there or to call. */
export function StoreCard({ item, onAction }: StoreCardProps) {
  const translate = useTranslate();
  const banner = storePicture(item, 'store_banner');
  // The share button's URL serves twice: VIEW ON MAP opens it, and sharing sends it.
  const [name, map] = [storeText(item, 'store_name'), storeText(item, 'store_share_button_url')];
  // Web addresses and tel: links take the same way, so whoever handles OPEN_URL must cope with
  // both.
  const open = (url: string) => void onAction?.(markFromOutside({ action: 'OPEN_URL', params: { url } }));
  const share = () =>
    void onAction?.(markFromOutside({ action: 'SHARE_ITEM', params: { message: '', url: map } }));
  return (
    <View style={styles.card}>
      {banner ? <UrlImage uri={banner} resizeMode="cover" style={styles.banner} /> : null}
      <View style={styles.words}>
        <HvnText face="medium" size="md" accessibilityRole="header">
          {name}
        </HvnText>
        <Rating placeId={storeText(item, 'google_place_id')} open={open} />
        <HvnText color="lightText">{storeText(item, 'address')}</HvnText>
        <HvnText color="lightText">{storeText(item, 'time')}</HvnText>
      </View>
      <View style={styles.bar}>
        <GuardedTouchable onPress={() => open(map)} style={[styles.button, styles.map]}>
          <HvnText face="medium" size="small">
            VIEW ON MAP
          </HvnText>
        </GuardedTouchable>
        <GuardedTouchable
          onPress={() => open(`tel:${storeText(item, 'store_contact_number')}`)}
          accessibilityLabel={`${translate('Call')} ${name}`}
          style={styles.button}
        >
          <Icon name="phone" size={18} color={color.primaryBlack} />
        </GuardedTouchable>
        <GuardedTouchable
          onPress={share}
          accessibilityLabel={`${translate('Share')} ${name}`}
          style={styles.button}
        >
          <Icon name="share-2" size={18} color={color.primaryBlack} />
        </GuardedTouchable>
      </View>
    </View>
  );
}

/** Reviews come in slowly, and each question to the map service costs something. */
const aWhile = 10 * 60_000;

/**
 * Being a component of its own, it redraws alone when its query changes. The card's address and
 * buttons neither wait for the map service nor depend on its answer.
 */
function Rating({ placeId, open }: { placeId: string; open: (url: string) => void }) {
  // The place id is part of the key, so cards for the same place share one cached answer, and
  // another id never shows this one's rating.
  const { data } = useQuery({
    queryKey: ['places', 'details', placeId],
    // React Query takes undefined from a query function as an error. Null makes "no details" a
    // proper answer that can be cached.
    queryFn: async () => (await getPlaceDetails(placeId, 'placeid')) ?? null,
    enabled: placeId !== '',
    staleTime: goodFor(aWhile),
  });
  // Data is undefined until an answer comes and null when there are no details. Both fall back to
  // an empty object, without which this line would throw.
  const { url, rating, user_ratings_total: total } = data ?? {};
  // No answer, a failed one and a count of 0 all end here, so "0 Google reviews" is never shown.
  // The thin gap keeps the place between the name and the address.
  if (!total) return <View style={styles.gap} />;
  return (
    <GuardedTouchable
      onPress={() => url && open(url)}
      childDisable={!url}
      hitSlop={spacing.base}
      style={styles.rating}
    >
      <StarSvg />
      <HvnText size="small">{`${rating}  ·  ${total} Google reviews`}</HvnText>
    </GuardedTouchable>
  );
}

/**
 * The map button's flex: 1 lets it take what the two others leave: in a card 360 points wide, 358
 * lie inside the borders, and 358 - 2 * 64 = 230 go to the map.
 */
const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: color.brightGray,
    borderRadius: 6,
    backgroundColor: color.white,
  },
  banner: { width: '100%', height: 150, backgroundColor: color.bgNew },
  words: { gap: spacing.mini, padding: spacing.md },
  gap: { height: spacing.nano },
  rating: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: spacing.mini },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderColor: color.brightGray },
  button: { width: 64, height: 48, alignItems: 'center', justifyContent: 'center' },
  map: { flex: 1 },
});
