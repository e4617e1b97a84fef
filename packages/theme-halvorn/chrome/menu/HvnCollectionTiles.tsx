/*
 * Shares the row's attributes through TileRowContext and lets TileRow lay out the inner blocks,
 * with HvnCollectionTile as the view of each.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet } from 'react-native';
import { TileRow } from '../../rows/tiles/TileRow';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnCollectionTile, type TileRowAttributes, TileRowContext } from './HvnCollectionTile';

const { spacing } = HvnStyleTokens;

/** A row of collections that scrolls sideways. Each inner block describes one. */
export const HvnCollectionTiles = (props: BlockViewProps<TileRowAttributes>) => (
  <TileRowContext value={props.attributes}>
    <TileRow
      {...props}
      title={props.attributes.title}
      tile={tile}
      style={styles.block}
      titleLook={{ style: styles.title }}
      tilesStyle={styles.row}
    />
  </TileRowContext>
);

/**
 * Kept outside the component, so TileRow gets the same object at each render. It may stand below
 * its use because it is read on rendering, after the module has loaded.
 */
const tile = { View: HvnCollectionTile };

const styles = StyleSheet.create({
  block: { gap: spacing.md, paddingVertical: spacing.md },
  title: { paddingHorizontal: spacing.md },
  row: { gap: 10, paddingHorizontal: spacing.md },
});
