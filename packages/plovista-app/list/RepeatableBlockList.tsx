/*
 * Turns a block with a data source into a single item that gets the whole answer, a list with
 * dynamic columns, or a plain FlatList. `useBlockListData` supplies the state and the controls,
 * from which `usePageSteps` builds the function that asks for the next page; the FlatList and
 * `useEndInSight` share it. Loading, failure and emptiness count for the whole view only while
 * there are no items, and after that the FlatList's footer reports them. The hooks come before the
 * early return for a single item, since React needs them in the same order on each render.
 */
import { useExtensionAsBoolean, useExtensionConfigAsFloat } from '@plovista/core/plugins/extensionSettings';
import { usePageState } from '@plovista/core/state/pageState';
import { isOn } from '@plovista/core/switches';
import type { BlockRecord } from '@plovista/core/types';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BlockViewProps } from '../types';
import { StatusLayout } from '../ui/StatusLayout';
import { DynamicColumnList, type LayoutControl } from './DynamicColumnList';
import { itemKeys } from './itemKeys';
import { ListEnd } from './ListEnd';
import { useBlockListData } from './useBlockListData';
import { useEndInSight } from './useEndInSight';
import { usePageSteps } from './usePageSteps';
import { useReloadOnFocus } from './useReloadOnFocus';

export interface RepeatableBlockListProps
  extends Pick<
    BlockViewProps,
    'onAction' | 'currentAction' | 'BlocksView' | 'blockData' | 'Block' | 'BlockItem' | 'BlockItemRender'
  > {
  block: BlockRecord;
}

interface ViewTexts {
  message?: string;
  icon?: string;
}

/** The attributes of a block that its list reads, as they stand in the page description. */
interface ListAttributes {
  dataSource?: { attributes?: { reloadOnFocus?: unknown } };
  viewSingle?: unknown;
  horizontal?: unknown;
  numColumns?: unknown;
  numColumnsPageStateKey?: string;
  numColumnsDefault?: unknown;
  dynamicColumn?: unknown;
  layoutControlProp?: LayoutControl;
  /**
   * Reaches the FlatList only when it is vertical and has more than one column, because FlatList
   * throws when it gets this style for a single column.
   */
  columnWrapperStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  loadingLayout?: string;
  onEndReachedThreshold?: number;
  loadBottomButton?: unknown;
  __plovistaAttributes?: {
    errorViewAttribute?: ViewTexts;
    emptyViewAttribute?: ViewTexts & { showEmptyView?: boolean };
  };
  __plovistaFlatListProps?: {
    flatListStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    showsHorizontalScrollIndicator?: boolean;
    showsVerticalScrollIndicator?: boolean;
  };
}

interface ListItem {
  node?: { id?: unknown } | null;
}

const noItems: ListItem[] = [];

/** Draws a block once for each item of its data source, and asks for further pages as the list nears its end. */
export function RepeatableBlockList({
  block,
  onAction,
  currentAction,
  BlocksView,
  blockData,
  Block,
  BlockItem,
  BlockItemRender,
}: RepeatableBlockListProps) {
  const { clientId } = block;
  const attributes = (block.attributes ?? {}) as ListAttributes;
  const [state, control] = useBlockListData({ block, currentAction, blockData });
  const { items, loading, error, tailLoading } = state;
  const loadNextPage = usePageSteps(block, state, control, currentAction);
  const { end, onLayout } = useEndInSight(loadNextPage);
  const isHorizontal = Boolean(attributes.horizontal);
  // The count is part of the FlatList's key too, because a mounted FlatList can not change
  // `numColumns`. A new count therefore mounts a new list.
  const columns = useColumns(attributes);
  const { endThreshold, tuning } = useListSettings();
  useReloadOnFocus(Boolean(attributes.dataSource?.attributes?.reloadOnFocus), control.refetch);

  const itemProps = { BlocksView, onAction, currentAction, Block, BlockItemRender, blockListItem: true };
  // The answer is passed on as it is, even when it is a list, and without the StatusLayout around
  // it.
  if (attributes.viewSingle) {
    return <BlockItem {...itemProps} clientId={clientId} block={block} blockData={items} />;
  }

  const rows = Array.isArray(items) ? (items as ListItem[]) : noItems;
  // A missing or repeated id falls back to the place, as keys must differ. With the client id
  // `products`, the ids 7, 7 and none give `7`, `products-1` and `products-2`.
  const keys = itemKeys(rows, (item) => item?.node?.id, `${clientId}-`);
  // A single record has no rows but does have fields: `{ id: 1 }` counts as something to show,
  // `{}` and `[]` as empty.
  const isEmpty = rows.length === 0 && Object.keys(items).length === 0;
  // A failed load sets `loading` to false, and `refetch` does not set it again. Without
  // `isRetrying` the error would stay on the screen while the source is asked once more.
  const isAwaited = loading || tailLoading || Boolean(control.isRetrying);
  const isLoading = isAwaited && isEmpty;
  // What the shopper has seen already stays when a further page fails.
  const hasFailed = !isAwaited && isEmpty && Boolean(error);
  // At most one of `isLoading`, `hasFailed` and `isBare` is true, and all three are false once
  // there are items.
  const isBare = !isAwaited && isEmpty && !error;
  const { errorViewAttribute, emptyViewAttribute } = attributes.__plovistaAttributes ?? {};
  const icon = hasFailed ? errorViewAttribute?.icon : isBare ? emptyViewAttribute?.icon : '';
  const list = attributes.__plovistaFlatListProps ?? {};
  // FlatList counts the threshold in visible lengths, so 2 asks for more while two lengths are
  // left. A block's own 0 is kept, because `??` passes over null and undefined alone.
  const threshold = attributes.onEndReachedThreshold ?? endThreshold;
  // The views of the items read from their attributes how many stand side by side.
  const itemBlock = { ...block, attributes: { ...block.attributes, numColumns: columns } };

  return (
    <StatusLayout
      testID={clientId}
      loadingLayout={attributes.loadingLayout}
      style={[attributes.containerStyle, styles.fill]}
      loading={isLoading}
      error={hasFailed && error}
      empty={isBare}
      onAction={onAction}
      errorText={errorViewAttribute?.message}
      onErrorRetry={control.refetch}
      emptyText={emptyViewAttribute?.message}
      showEmptyView={emptyViewAttribute?.showEmptyView}
      iconName={icon}
    >
      {isOn(attributes.dynamicColumn) ? (
        <DynamicColumnList
          {...itemProps}
          {...control}
          block={block}
          BlockItem={BlockItem}
          state={state}
          layoutControlProp={attributes.layoutControlProp}
          onEndReachedThreshold={threshold}
        />
      ) : (
        <FlatList
          key={`${clientId}-list-${columns}`}
          style={[styles.fill, list.flatListStyle]}
          contentContainerStyle={list.contentContainerStyle}
          horizontal={isHorizontal}
          numColumns={isHorizontal ? 1 : columns}
          columnWrapperStyle={!isHorizontal && columns > 1 ? attributes.columnWrapperStyle : undefined}
          data={rows}
          keyExtractor={(_, index) => keys[index] ?? String(index)}
          renderItem={({ item, index }) => (
            <BlockItem
              {...itemProps}
              clientId={`${clientId}-item-${index}`}
              block={itemBlock}
              blockData={item}
              blocksViewItemIndex={index}
            />
          )}
          showsHorizontalScrollIndicator={list.showsHorizontalScrollIndicator ?? false}
          showsVerticalScrollIndicator={list.showsVerticalScrollIndicator ?? true}
          scrollIndicatorInsets={indicatorInsets}
          onLayout={isHorizontal ? undefined : onLayout}
          onEndReached={loadNextPage}
          onEndReachedThreshold={threshold}
          ListFooterComponent={
            <View ref={end} collapsable={false}>
              <ListEnd
                isLoading={isAwaited}
                hasFailed={Boolean(error)}
                retry={control.refetch}
                loadBottomButton={attributes.loadBottomButton}
              />
            </View>
          }
          {...tuning}
        />
      )}
    </StatusLayout>
  );
}

/** Other blocks of the page may set how many columns a vertical list has. */
function useColumns(attributes: ListAttributes): number {
  const { horizontal, numColumns, numColumnsDefault, numColumnsPageStateKey: key } = attributes;
  const chosen = usePageState((state) => (key ? state[key] : undefined));
  // A horizontal list ignores the page's choice, and its number goes to the item views alone. In a
  // vertical list, 0 counts as not set and the next value is taken.
  const columns = horizontal ? numColumns : chosen || numColumnsDefault || numColumns;
  // The result is a whole number from 1 up: `'3'` gives 3, 2.7 gives 2, and -2, 0 or `'two'` give
  // 1.
  return Math.max(1, Math.floor(Number(columns)) || 1);
}

/**
 * Draws 6 items at first and then up to 10 in a batch, and keeps about two visible lengths drawn
 * on either side.
 */
const tuned = { maxToRenderPerBatch: 10, windowSize: 5, initialNumToRender: 6, removeClippedSubviews: true };

function useListSettings() {
  const isTuned = useExtensionAsBoolean('plovista-performance', 'enable_block_list_flatlist_perf_props');
  return {
    endThreshold: useExtensionConfigAsFloat('app-settings', 'flatlist-scroll-end-reached-threshold', 2),
    tuning: isTuned ? tuned : undefined,
  };
}

const indicatorInsets = { right: 1 };

const styles = StyleSheet.create({ fill: { flex: 1 } });
