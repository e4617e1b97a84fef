/*
 * Draws a collection as a picture with its texts, and turns a press into an action plus a
 * promotion report. Settings shared by the row come through TileRowContext, while the collection's
 * own data comes in the block's attributes. The row decides where the texts go: below the picture,
 * or into ShadedCaption, which gets no description.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { reportPromotion } from '../../analytics/reportPromotion';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { ShadedCaption } from '../../ui/ShadedCaption';

/** What a row says of all its tiles. */
export interface TileRow {
  title?: string;
  /** Texts stand below the pictures, not on them. */
  showDescription?: boolean;
  showPortraitBanner?: boolean;
}

/**
 * The empty default lets a tile stand without a provider: it then uses ShadedCaption, the lower
 * picture and 'NA' in its reports.
 */
export const TileRowContext = createContext<TileRow>({});

interface CollectionTileAttributes {
  collectionBanner?: { url?: string };
  collectionTitle?: string;
  collectionDescription?: string;
  buttonText?: string;
  plovistaAction?: ActionRecord;
}

/** One collection, which a press leads to. */
export function CollectionTile({
  attributes,
  clientId,
  onAction,
  blocksViewItemIndex,
}: BlockViewProps<CollectionTileAttributes>) {
  const row = useContext(TileRowContext);
  const { collectionBanner, collectionTitle, collectionDescription, buttonText, plovistaAction } = attributes;
  // The context is read before this return, since hooks must run in the same order even if the
  // picture's address arrives later.
  if (!collectionBanner?.url) return null;

  const press = () => {
    // The action isn't awaited, so the report doesn't wait for its end. Without an action the
    // press is still reported.
    if (plovistaAction) void onAction?.(plovistaAction);
    // The slot joins title and index: 'Linen' at index 2 gives 'Linen | 2'.
    reportPromotion({
      promotion_id: clientId,
      promotion_name: collectionTitle,
      creative_name: row.title || 'NA',
      creative_slot: `${collectionTitle} | ${blocksViewItemIndex}`,
    });
  };
  const picture = (
    <UrlImage
      uri={collectionBanner.url}
      resizeMode="cover"
      style={[styles.picture, row.showPortraitBanner && styles.portrait]}
    />
  );
  return (
    <AppTouchable onPress={press} style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
      {picture}
      {row.showDescription ? (
        <View style={styles.below}>
          <HvnText face="semiBold" size="md">
            {collectionTitle}
          </HvnText>
          {collectionDescription ? (
            <HvnText size="small" color="lightText">
              {collectionDescription}
            </HvnText>
          ) : null}
          {buttonText ? (
            <HvnText size="base" color="primary">
              {buttonText}
            </HvnText>
          ) : null}
        </View>
      ) : (
        <ShadedCaption title={collectionTitle} buttonText={buttonText} />
      )}
    </AppTouchable>
  );
}

const { spacing } = HvnStyleTokens;

/**
 * `portrait` changes just the height, from 280 to 360, and works because it follows `picture` in
 * the style list.
 */
const styles = StyleSheet.create({
  tile: { width: 260 },
  pressed: { opacity: 0.7 },
  picture: { width: 260, height: 280 },
  portrait: { height: 360 },
  below: { gap: spacing.nano, paddingTop: spacing.small },
});
