/*
 * Lays the inner blocks out in columns inside a CoreBlockCard, handing what the grid knows down to
 * each tile. One set of list props serves both list components, and a filter picks between them,
 * with FlatList as the default.
 */
import { useFilter } from '@plovista/core/hooks/drawing';
import type { BlockRecord } from '@plovista/core/types';
import { FlashList } from '@shopify/flash-list';
import { FlatList } from 'react-native';
import { columnsOf } from '../../page/pageAttributes';
import type { BlockViewProps } from '../../types';
import { CoreBlockCard } from './CoreBlockCard';
import { type GridItemAttributes, GridItemBlock } from './GridItemBlock';
import { type SectionAttributes, sectionAttributes } from './sectionAttributes';

/**
 * Declares the name and signature of the filter, so that the useFilter call below is type-checked.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'grid-use-flashlist': (isRecycled: boolean) => boolean;
  }
}

export interface GridAttributes extends SectionAttributes {
  itemsPerLine?: number | string;
}

/** A titled section of image tiles in columns. The tiles are drawn as they are, without templates. */
export function GridBlock({
  attributes,
  innerBlocks = [],
  clientId,
  onAction,
}: BlockViewProps<GridAttributes>) {
  const { itemsPerLine, enableGap, __plovista_analytics: about } = attributes;
  const columns = columnsOf({ numColumns: itemsPerLine });
  // Spread before the tile's own attributes, so a tile that sets one of these itself keeps its own
  // value.
  const fromGrid: GridItemAttributes = {
    numColumns: itemsPerLine,
    enableGap,
    __plovista_analytics_parent_id: clientId,
    __plovista_analytics_parent_name: about?.blockLabel,
  };
  const list = {
    data: innerBlocks,
    numColumns: columns,
    // The position is the key only for a block without an id; such a tile is matched by place, not
    // by content, when the order changes.
    keyExtractor: (block: BlockRecord, index: number) => block.clientId ?? String(index),
    renderItem: ({ item }: { item: BlockRecord }) => (
      <GridItemBlock
        attributes={{ ...fromGrid, ...item.attributes }}
        clientId={item.clientId}
        onAction={onAction}
      />
    ),
    scrollEnabled: false,
    showsVerticalScrollIndicator: false,
  };

  // FlatList cannot change its number of columns once mounted, so the key makes a new list when
  // the count changes. It also rejects columnWrapperStyle on a single column, hence the check for
  // more than one.
  return (
    <CoreBlockCard clientId={clientId} attributes={sectionAttributes(attributes)} onAction={onAction}>
      {useFilter('grid-use-flashlist', false) ? (
        <FlashList key={columns} {...list} />
      ) : (
        <FlatList
          key={columns}
          {...list}
          columnWrapperStyle={columns > 1 && enableGap ? { justifyContent: 'space-between' } : undefined}
          removeClippedSubviews
          maxToRenderPerBatch={10}
          windowSize={10}
          initialNumToRender={6}
        />
      )}
    </CoreBlockCard>
  );
}
