/*
 * Loads the shop's records of one type and draws each with the same block. The query gives the
 * items and a state; the state decides between spinner, error and list, and is then passed to
 * `loadMore` and to the list's end. The block is built once per render, and each record reaches it
 * as block data.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { FlashList } from '@shopify/flash-list';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { loadMore } from '../../hooks/lists/loadMore';
import { useMetaObjectListQuery } from '../../hooks/store/useMetaObjectListQuery';
import { ListEnd } from '../ListEnd';
import { blocksInAttributes, innerAttributes } from '../products/innerAttributes';

interface MetaObjectListAttributes {
  /** What `registerMetaObjectQuery` knows the objects by. */
  type?: string;
  itemBlockName?: string;
  /**
   * May come as text. "2.7" gives 2, while a missing value, 0, a negative number or a word gives
   * 1.
   */
  numColumns?: number | string;
  /** Laid over the attributes of each item. */
  itemAttributes?: UnknownRecord;
  itemInnerBlocks?: ListAttribute<BlockRecord>;
  /** Names those of the two whose templates wait for the objects. */
  ___excludeParsing?: ListAttribute<string>;
}

/** The shop's own records of one type, page after page. */
export function MetaObjectList({
  attributes,
  BlockItemRender,
  BlocksView,
  onAction,
}: BlockViewProps<MetaObjectListAttributes>) {
  const { type = '', itemBlockName = 'shopify/meta-object-item', itemInnerBlocks } = attributes;
  const { itemAttributes = {} } = attributes;
  // Attributes named here are passed to the items untouched. The others go through
  // `innerAttributes` or `blocksInAttributes` first.
  const waiting = toList(attributes.___excludeParsing);
  const numColumns = Math.max(1, Math.floor(Number(attributes.numColumns)) || 1);
  const { items, ...state } = useMetaObjectListQuery({ type });
  if (state.isLoading) {
    return (
      <View style={styles.loading}>
        <Loading />
      </View>
    );
  }
  // The error takes the whole view only while there is no list. If a later page fails, the records
  // stay and the end of the list receives the state.
  if (state.isError && !items.list) {
    return <StatusLayout error={state.error} onErrorRetry={() => void state.refetch()} onAction={onAction} />;
  }
  // Defaults for the items; both branches below lay `itemAttributes` over them.
  const look = { gridViewListing: true, numColumns };
  const block: BlockRecord = {
    name: itemBlockName,
    innerBlocks: waiting.includes('itemInnerBlocks')
      ? toList(itemInnerBlocks)
      : blocksInAttributes(itemInnerBlocks),
    attributes: waiting.includes('itemAttributes')
      ? { ...look, ...itemAttributes }
      : innerAttributes(look, itemAttributes),
  };
  // With `numColumns` as key, a change of columns mounts a new list. Items are keyed by their
  // place, so a page added at the end leaves the earlier keys as they were.
  return (
    <FlashList
      key={numColumns}
      data={items.list ?? []}
      numColumns={numColumns}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => (
        <BlockItemRender block={block} blockData={item} BlocksView={BlocksView} onAction={onAction} />
      )}
      onEndReachedThreshold={4}
      onEndReached={() => loadMore(state)}
      ListFooterComponent={<ListEnd {...state} />}
    />
  );
}

const Loading = () => <ActivityIndicator size="small" color="#000000" accessibilityLabel="Loading" />;

const styles = StyleSheet.create({ loading: { flex: 1, justifyContent: 'center' } });
