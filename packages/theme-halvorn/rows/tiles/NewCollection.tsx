/*
 * Lays collection pictures out in a wrapping grid below a title. The title also travels through a
 * context to each cell, because the cells are drawn by way of TileRow and BlockItemRender, which
 * are given no heading to pass on. A press hands the cell's action, its own title and that heading
 * to followTile.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { followTile } from './followTile';
import { NewCollectionTile } from './NewCollectionTile';
import { TileRow } from './TileRow';

const { color, spacing } = HvnStyleTokens;

interface NewCollectionAttributes {
  title?: string;
}

/** New collections as pictures, two side by side. */
export function NewCollection(props: BlockViewProps<NewCollectionAttributes>) {
  // An empty title is reported as NA, just like a missing one.
  const { title } = props.attributes;
  return (
    <HeadingContext value={title || 'NA'}>
      <TileRow
        {...props}
        title={title}
        tile={tile}
        isStill
        style={styles.block}
        titleLook={{ style: styles.title }}
        tilesStyle={styles.grid}
      />
    </HeadingContext>
  );
}

/** What reports say that a tile stood under. */
const HeadingContext = createContext('NA');

interface CollectionCellAttributes {
  collectionBanner?: { url?: string };
  collectionTitle?: string;
  buttonText?: string;
  /** It takes a whole line. */
  showAsBanner?: boolean;
  plovistaAction?: ActionRecord;
}

function CollectionCell(props: BlockViewProps<CollectionCellAttributes>) {
  const heading = useContext(HeadingContext);
  const { collectionBanner, collectionTitle: title = '', buttonText } = props.attributes;
  const { showAsBanner, plovistaAction: action } = props.attributes;
  // A block without a picture still takes its place in the grid as an empty cell.
  return (
    <View style={[styles.cell, isOn(showAsBanner) && styles.banner]}>
      {collectionBanner?.url ? (
        <NewCollectionTile
          imageUrl={collectionBanner.url}
          title={title}
          buttonText={buttonText}
          onPress={() => followTile(props, { action, title, heading })}
        />
      ) : null}
    </View>
  );
}

const tile = { View: CollectionCell };

/**
 * The grid's side padding and the padding of a cell add up to spacing.base, so the outer pictures
 * line up with the title. Two cells of 50% fill a line exactly, so a gap or a margin would push
 * the second one down.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.small, paddingVertical: spacing.md, backgroundColor: color.white },
  title: { paddingHorizontal: spacing.base },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: spacing.base - spacing.nano },
  cell: { width: '50%', padding: spacing.nano },
  banner: { width: '100%' },
});
