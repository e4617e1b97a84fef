/*
 * Lays items out in columns, either in a FlashList, where an item may span several of them, or in
 * a plain FlatList of equal widths. Both share their props and one function that draws an item and
 * tells plug-in tiles from products. The same span goes to the FlashList's layout and to the
 * product's card, so the two agree. Which tiles are on the screen is kept in state and passed to
 * the tiles alone.
 */
import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { FlashList } from '@shopify/flash-list';
import isEqual from 'lodash/isEqual';
import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { tileOf } from './customTile';
import { type CollectionLayoutConfig, getSpanFromLayoutConfig } from './layoutConfig';

interface ProductGridProps extends Pick<BlockViewProps, 'BlockItemRender' | 'onAction' | 'clientId'> {
  /** Products, and the tiles that plug-ins put between them. */
  items: unknown[];
  layoutConfig?: CollectionLayoutConfig;
  /** Draws a plain list, whose items all have the same width. */
  isPlain: boolean;
  /** Another one builds the list anew. */
  revision: number;
  header: ReactElement | null;
  footer: ReactElement | null;
  onEndReached: () => void;
}

const cardAttributes = {
  // Nothing in them is a template.
  __experimentalDisableListItemParser: true,
  gridViewListing: true,
  numColumns: 2,
  dynamicColumn: true,
};

/** Products in columns, some of them over the whole width. */
export function ProductGrid({
  items,
  layoutConfig,
  isPlain,
  revision,
  header,
  footer,
  onEndReached,
  BlockItemRender,
  onAction,
  clientId,
}: ProductGridProps) {
  const [tilesInView, onViewableItemsChanged] = useTilesInView();
  // Anything but a number, such as "3", counts as two columns.
  const columns = typeof layoutConfig?.numColumns === 'number' ? layoutConfig.numColumns : 2;
  const keys = itemKeys(items, (item) => valueAt(item, 'node.id'));
  // Without a layout, an item takes one column. With one, an item that gets no span takes the
  // whole row.
  const spanOf = (item: unknown, index: number) =>
    layoutConfig ? (getSpanFromLayoutConfig({ item, index, layoutConfig }) ?? columns) : 1;

  const renderItem = ({ item, index }: { item: unknown; index: number }) => {
    const tile = tileOf(item);
    // The block is copied, so the plug-in's own object stays as it is. The index is the one in
    // items, which is also what the list reports as viewable.
    if (tile) {
      const attributes = {
        ...tile.block.attributes,
        isInView: tilesInView.includes(index),
        bypassContext: true,
      };
      return <BlockItemRender block={{ ...tile.block, attributes }} onAction={onAction} />;
    }
    const attributes = { ...cardAttributes, layoutConfig, span: spanOf(item, index) };
    return (
      <BlockItemRender
        block={{ name: 'plovista/product-grid-item', attributes }}
        blockData={item}
        blocksViewItemIndex={index}
        onAction={onAction}
      />
    );
  };

  // The threshold of 2 calls onEndReached two screen lengths before the end, so more products can
  // arrive before the shopper gets there.
  const list = {
    data: items,
    numColumns: columns,
    keyExtractor: (_: unknown, index: number) => keys[index] ?? String(index),
    ListHeaderComponent: <View style={styles.head}>{header}</View>,
    ListFooterComponent: footer,
    onEndReached,
    onEndReachedThreshold: 2,
    onViewableItemsChanged,
  };
  // A FlatList can't change its number of columns while mounted. With the number in the key, going
  // from 2 to 3 builds a new list.
  const key = `flashlist-${clientId}-${columns}`;
  if (isPlain) {
    // Two columns give 50% each, and a lone product in the last row keeps that width.
    const width = `${100 / columns}%` as const;
    return (
      <FlatList
        key={key}
        {...list}
        renderItem={(entry) => <View style={{ width }}>{renderItem(entry)}</View>}
      />
    );
  }
  // The revision is in this key alone, so a new one remounts the FlashList but not the plain list.
  // FlashList reuses views within an item type, hence tiles and products have different ones.
  return (
    <FlashList
      key={`${key}-${revision}`}
      {...list}
      renderItem={renderItem}
      getItemType={(item) => tileOf(item)?.block.name ?? 'plovista/product-grid-item'}
      overrideItemLayout={(layout, item, index) => {
        // FlashList reads the span from the object it passes in, not from a returned value.
        layout.span = spanOf(item, index);
      }}
    />
  );
}

interface ViewableItems {
  viewableItems: { item: unknown; index: number | null }[];
}

/** Where the tiles on the screen stand. The products don't ask, so scrolling past them draws nothing anew. */
function useTilesInView() {
  const [tiles, setTiles] = useState<number[]>([]);
  // A list accepts no other listener later on.
  const [onChange] = useState(() => ({ viewableItems }: ViewableItems) => {
    // Compared with null because index 0 is a valid place.
    const next = viewableItems.flatMap(({ item, index }) => (tileOf(item) && index !== null ? [index] : []));
    // The array is new each time. Keeping the old one when both hold the same, such as [3] and
    // [3], lets React skip the draw.
    setTiles((shown) => (isEqual(shown, next) ? shown : next));
  });
  return [tiles, onChange] as const;
}

const styles = StyleSheet.create({ head: { paddingBottom: 12 } });
