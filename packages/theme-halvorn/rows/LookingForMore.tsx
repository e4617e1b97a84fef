/*
 * Shows a strip of picture tiles, each leading to a collection, and renders nothing when no
 * complete tile exists. The product in the page state names a record, whose fields are gathered
 * into tiles by their numbered keys. A press resolves the collection's address into an action and
 * passes it on, while the tile shows a spinner; it is also reported as a promotion. Only the
 * latest press may navigate or clear the spinner.
 */
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import { getActionFromURL } from '@plovista/shopify/actions/links/getActionFromURL';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { reportPromotion } from '../analytics/reportPromotion';
import type { Metafield } from '../product/metafields';
import type { MetaobjectField } from '../queries/loadLookingForMore';
import { useLookingForMore } from '../queries/useLookingForMore';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { isWebAddress } from './isWebAddress';
import { RowTitle } from './RowTitle';

const { color, spacing } = HvnStyleTokens;

interface LookingForMoreTile {
  image: MetaobjectField;
  collection: MetaobjectField;
  label: MetaobjectField;
}

/** The record has room for six tiles. One that lacks a part is left out. */
function tilesOf(fields: MetaobjectField[]): LookingForMoreTile[] {
  // A field with an empty value counts as lacking, just like one that is not there.
  const find = (name: string) => fields.find(({ key, value }) => key === name && value);
  // The numbers in the keys set the order of the tiles, whatever order the fields come in.
  return [1, 2, 3, 4, 5, 6].flatMap((place) => {
    const image = find(`image_${place}`);
    const collection = find(`collection_${place}`);
    const label = find(`title_${place}`);
    return image && collection && label ? [{ image, collection, label }] : [];
  });
}

/** Opens what an address of the shop stands for. The shop is asked first, which may take a while. */
function useLink(onAction: OnAction | undefined) {
  const navigation = useContext(NavigationContext);
  const [opening, setOpening] = useState<string>();
  // A ref beside the state, because a call that resumes after its await sees only the state of the
  // render it came from, but reads the newest address here.
  const latest = useRef<string>(undefined);
  const open = async (url: string) => {
    latest.current = url;
    setOpening(url);
    try {
      const action = await getActionFromURL(url);
      // Whoever has gone elsewhere meanwhile stays there.
      const isAwaited = latest.current === url && navigation?.isFocused() !== false;
      if (action && isAwaited) void onAction?.(action);
    } catch (error) {
      logError('A link could not be opened', error);
    }
    // Reached after a failure too, since the catch does not rethrow. If A is pressed and then B,
    // the end of A leaves the spinner of B in place.
    if (latest.current === url) setOpening(undefined);
  };
  return { opening, open };
}

/** Collections that the catalogue names for whoever has not found it in the page’s product. */
export function LookingForMore({ onAction }: BlockViewProps) {
  const { width } = useWindowDimensions();
  const blockData = usePageState((state) => state.blockData);
  const product = readProduct(blockData)?.node as { custom_looking_for_more?: Metafield } | undefined;
  const tiles = tilesOf(useLookingForMore(product?.custom_looking_for_more?.value));
  const { opening, open } = useLink(onAction);
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (tiles.length === 0) return null;

  const press = ({ collection, label }: LookingForMoreTile, index: number) => {
    const url = collection.reference?.onlineStoreUrl;
    if (isWebAddress(url)) void open(url);
    // Reported whether or not the address can be opened, and without waiting for it. The index
    // counts the tiles on show from 0: if the second place is incomplete, the third is reported
    // with index 1.
    reportPromotion({
      promotion_id: shopifyIdHelper(collection.value ?? undefined, true),
      promotion_name: label.value ?? undefined,
      creative_name: 'Looking For More',
      creative_slot: `${label.value} | ${index}`,
    });
  };
  // Tiles grow with the window: a width of 360 gives a square of 144 with corners of 4.
  const picture = { width: width * 0.4, height: width * 0.4, borderRadius: width / 90 };
  return (
    <View style={styles.block}>
      <RowTitle face="medium" size="md" style={styles.title}>
        Looking For More?
      </RowTitle>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {tiles.map((tile, index) => {
          const url = tile.collection.reference?.onlineStoreUrl;
          // The first check matters while nothing is opening: a tile without an address would then
          // compare undefined with undefined and look busy. Tiles that share an address show the
          // spinner together.
          const isOpening = Boolean(url) && url === opening;
          return (
            <GuardedTouchable
              key={tile.image.key}
              activeOpacity={0.6}
              childDisable={isOpening}
              aria-busy={isOpening}
              onPress={() => press(tile, index)}
              style={[styles.tile, { width: picture.width }]}
            >
              <View>
                <UrlImage
                  uri={tile.image.reference?.image?.url ?? ''}
                  resizeMode="cover"
                  style={[picture, isOpening && styles.faded]}
                />
                {isOpening && (
                  <ActivityIndicator color={color.primaryBlack} style={StyleSheet.absoluteFill} />
                )}
              </View>
              <HvnText color="#5B5B5BCC">{tile.label.value}</HvnText>
            </GuardedTouchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: spacing.md, paddingBottom: 40, backgroundColor: color.white },
  title: { paddingHorizontal: spacing.md },
  strip: { gap: spacing.base, paddingHorizontal: spacing.md },
  tile: { gap: spacing.small, marginVertical: spacing.md },
  faded: { opacity: 0.5 },
});
