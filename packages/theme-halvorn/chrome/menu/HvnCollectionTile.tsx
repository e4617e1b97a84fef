/*
 * Draws a collection tile and hands its press to followTile, together with the action, the title
 * and the row's heading. HvnCollectionTiles supplies the row's settings through TileRowContext, so
 * they needn't be passed as props. The switches among them go through isOn before they choose the
 * picture's height and the place of the texts.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { followTile } from '../../rows/tiles/followTile';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { ShadedCaption } from '../../ui/ShadedCaption';

/** What a row says of all its tiles. */
export interface TileRowAttributes {
  title?: string;
  /** Texts stand below the pictures, not on them. */
  showDescription?: boolean;
  showPortraitBanner?: boolean;
}

/**
 * Row and tile must share this very context object; a provider of another one would leave the tile
 * with the empty default.
 */
export const TileRowContext = createContext<TileRowAttributes>({});

interface CollectionTileAttributes {
  collectionBanner?: { url?: string };
  collectionTitle?: string;
  collectionDescription?: string;
  buttonText?: string;
  plovistaAction?: ActionRecord;
}

/** One collection, which a press leads to. */
export function HvnCollectionTile(props: BlockViewProps<CollectionTileAttributes>) {
  const row = useContext(TileRowContext);
  const { collectionBanner, collectionTitle: title, collectionDescription, buttonText } = props.attributes;
  // A collection without a picture's address draws nothing but still counts in the row: if the
  // second of three has none, the third is still reported at index 2.
  if (!collectionBanner?.url) return null;

  // An empty row title becomes 'NA' too, because of `||`. Of two quick presses the guarded
  // touchable lets one through to here.
  const press = () =>
    followTile(props, { action: props.attributes.plovistaAction, title, heading: row.title || 'NA' });
  const picture = (
    <UrlImage
      uri={collectionBanner.url}
      resizeMode="cover"
      style={[styles.picture, isOn(row.showPortraitBanner) && styles.portrait]}
    />
  );
  return (
    <GuardedTouchable onPress={press} activeOpacity={0.7} style={styles.tile}>
      {picture}
      {isOn(row.showDescription) ? (
        <View style={styles.below}>
          <HvnText face="semiBold" size="md">
            {title}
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
        <ShadedCaption title={title} buttonText={buttonText} />
      )}
    </GuardedTouchable>
  );
}

const { spacing } = HvnStyleTokens;

/**
 * Tile and picture both state the width of 260, so change them together or the picture no longer
 * fills its tile.
 */
const styles = StyleSheet.create({
  tile: { width: 260 },
  picture: { width: 260, height: 280 },
  portrait: { height: 360 },
  below: { gap: spacing.nano, paddingTop: spacing.small },
});
