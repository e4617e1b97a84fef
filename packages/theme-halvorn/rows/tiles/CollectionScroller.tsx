import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord, BlockView } from '@plovista/core/types';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { followTile } from './followTile';
import { TileRow } from './TileRow';

const { spacing } = HvnStyleTokens;

export interface CollectionTile {
  featureImage?: string;
  title?: string;
  description?: string;
  buttonText?: string;
  plovistaAction?: ActionRecord;
}

interface CollectionScrollerProps extends BlockViewProps<{ title?: string }> {
  /** Draws each inner block, as wide as the frame that it gets. */
  tile: { View: BlockView };
}

/** Promoted collections in a strip. The next one shows at its edge. */
export function CollectionScroller(props: CollectionScrollerProps) {
  const { width } = useWindowDimensions();
  const isAlone = props.innerBlocks?.length === 1;
  return (
    <TileRow
      {...props}
      title={props.attributes.title}
      tileWidth={width - (isAlone ? 24 : 80)}
      style={styles.block}
      titleLook={{ style: styles.title }}
      tilesStyle={styles.strip}
    />
  );
}

/** A tile of these rows is reported as standing under its own title. */
export function pressTile(props: BlockViewProps<CollectionTile>, action = props.attributes.plovistaAction) {
  const { title } = props.attributes;
  followTile(props, { action, title, heading: title });
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.base },
  title: { paddingHorizontal: spacing.base },
  strip: { gap: 10, paddingHorizontal: spacing.base },
});
