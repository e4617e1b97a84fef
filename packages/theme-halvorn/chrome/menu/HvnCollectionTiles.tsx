import type { BlockViewProps } from '@plovista/app/types';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RowTitle } from '../../rows/RowTitle';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnCollectionTile, type TileRow, TileRowContext } from './HvnCollectionTile';

const { spacing } = HvnStyleTokens;

/** A row of collections that scrolls sideways. Each inner block describes one. */
export function HvnCollectionTiles({
  attributes,
  innerBlocks = [],
  blockData,
  BlockItemRender,
  onAction,
}: BlockViewProps<TileRow>) {
  const { title } = attributes;
  return (
    <TileRowContext value={attributes}>
      <View style={styles.block}>
        {title ? <RowTitle style={styles.title}>{title}</RowTitle> : null}
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.row}
        >
          {innerBlocks.map((block, index) => (
            <BlockItemRender
              key={block.clientId ?? index}
              block={block}
              Block={tile}
              blockData={blockData}
              blocksViewItemIndex={index}
              onAction={onAction}
            />
          ))}
        </ScrollView>
      </View>
    </TileRowContext>
  );
}

/** What the page calls these blocks plays no part. */
const tile = { View: HvnCollectionTile };

const styles = StyleSheet.create({
  block: { gap: spacing.md, paddingVertical: spacing.md },
  title: { paddingHorizontal: spacing.md },
  row: { gap: 10, paddingHorizontal: spacing.md },
});
