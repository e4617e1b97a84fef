/*
 * Draws a block's items in a two-column grid whose layout rule decides how many columns each one
 * spans. The items come from the list state that the caller holds; reaching the end dispatches the
 * next page and refetches, and the footer shows loading or failure. The header is settled when the
 * list is first drawn and gets no properties from it, so the default one reads the collection from
 * the page state itself.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { usePageState } from '@plovista/core/state/pageState';
import type { BlockRecord, BlockView } from '@plovista/core/types';
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainPicture } from '../images/PlainPicture';
import type { BlockItemProps, BlockViewProps } from '../types';
import { itemKeys } from './itemKeys';
import { ListEnd } from './ListEnd';
import type { ListState } from './reducer';
import type { BlockListControl } from './useBlockListData';
import { canStep } from './usePageSteps';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Each list gives its header other properties. */
    'shopify-flashlist-dynamic-column-header': (Header: BlockView) => BlockView;
    'shopify-flashlist-header-image': (
      url: string | undefined,
      collection?: Collection,
    ) => string | undefined;
  }
}

/** Which items of a two-column list are wide. */
export interface LayoutControl {
  /**
   * Gets the position in the whole list, not in a row.
   */
  condition: (index: number) => boolean;
  trueSpan: number;
  falseSpan: number;
}

/**
 * Items 0, 5 and 10 fill a row each, and the four between them make two full rows.
 */
const everyFifthWide: LayoutControl = { condition: (index) => index % 5 === 0, trueSpan: 2, falseSpan: 1 };

export interface DynamicColumnListProps
  extends Pick<BlockItemProps, 'onAction' | 'currentAction' | 'BlocksView' | 'Block' | 'BlockItemRender'>,
    Pick<BlockViewProps, 'BlockItem'>,
    BlockListControl {
  block: BlockRecord;
  state: ListState;
  layoutControlProp?: LayoutControl;
  onEndReachedThreshold?: number;
}

interface ListItem {
  id?: unknown;
}

/**
 * One array for all draws, so an empty list does not look like new data each time.
 */
const noItems: ListItem[] = [];

/** Lays the items of a list block out in two columns, some of them across both. */
export function DynamicColumnList({
  block,
  onAction,
  currentAction,
  BlocksView,
  Block,
  BlockItem,
  BlockItemRender,
  state,
  dispatch,
  refetch,
  isRetrying,
  layoutControlProp,
  onEndReachedThreshold,
}: DynamicColumnListProps) {
  // A plug-in may answer with a new component each time, which would be built anew with every draw.
  const [Header] = useState(() => applyFilters('shopify-flashlist-dynamic-column-header', CollectionImage));
  // A description from the network cannot hold the function.
  const isGiven = typeof layoutControlProp?.condition === 'function';
  // Without a usable condition the spans that came with it are dropped too, so all three values
  // belong to one layout.
  const { condition, trueSpan, falseSpan } = isGiven ? layoutControlProp : everyFifthWide;

  const rows = Array.isArray(state.items) ? (state.items as ListItem[]) : noItems;
  const keys = itemKeys(rows, (item) => item?.id);

  return (
    <FlashList
      data={rows}
      numColumns={2}
      overrideItemLayout={(layout, _, index) => {
        // FlashList reads the span from the object it hands in and ignores what the function
        // returns.
        layout.span = condition(index) ? trueSpan : falseSpan;
      }}
      keyExtractor={(_, index) => keys[index] ?? String(index)}
      renderItem={({ item, index }) => (
        <BlockItem
          clientId={`${block.clientId}-item-${index}`}
          block={block}
          BlocksView={BlocksView}
          blockData={item}
          onAction={onAction}
          currentAction={currentAction}
          blockListItem
          Block={Block}
          BlockItemRender={BlockItemRender}
        />
      )}
      onEndReached={() => {
        // The end can be reached while no further page may be asked for; then neither the state
        // changes nor a request starts.
        if (!canStep(block, state, currentAction)) return;
        dispatch({ type: 'LOAD_NEXT_PAGE' });
        // The footer's retry calls this alone, so trying again does not dispatch another page.
        refetch();
      }}
      onEndReachedThreshold={onEndReachedThreshold}
      ListHeaderComponent={Header}
      ListFooterComponent={
        <ListEnd
          isLoading={state.tailLoading || Boolean(isRetrying)}
          hasFailed={Boolean(state.error)}
          retry={refetch}
        />
      }
    />
  );
}

interface Collection {
  image?: { url?: string } | null;
}

/** The picture of the collection that the page shows. */
function CollectionImage() {
  const collection = usePageState(
    ({ blockData }) => (blockData as { collection?: Collection } | null | undefined)?.collection,
  );
  // The filter runs without an image too, so a plug-in can supply one for a collection that has
  // none. Without any address the header draws nothing.
  const url = useFilter('shopify-flashlist-header-image', collection?.image?.url, collection);
  return url ? <PlainPicture source={{ uri: url }} resizeMode="cover" style={styles.image} /> : null;
}

/**
 * A picture from the network has no size of its own in the layout, so without the height it would
 * not show.
 */
const styles = StyleSheet.create({ image: { width: '100%', height: 200 } });
