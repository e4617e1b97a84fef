import { applyFilters } from '@plovista/core/hooks/bus';
import { useRedraws } from '@plovista/core/hooks/redraws';
import { readBlocks } from '@plovista/core/pages/readPage';
import { blockStore } from '@plovista/core/registries/blocks';
import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import { getCustomStyle } from '@plovista/core/template/customStyle';
import { getDependenciesForBlock } from '@plovista/core/template/dependencies';
import { parse } from '@plovista/core/template/parse';
import { useStateVars } from '@plovista/core/template/useStateVars';
import type { BlockRecord, CoreDispatch, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { type ComponentType, memo, type ReactElement } from 'react';
import { Text } from 'react-native';
import { RepeatableBlockList } from '../list/RepeatableBlockList';
import type { BlockItemProps, BlockViewProps } from '../types';

/** What a block's view gets besides its attributes, and what a list hands to each of its items. */
export type CommonBlockProps = Omit<BlockViewProps, 'attributes' | 'blocksViewItemIndex' | 'onPress'>;

interface CustomBlockMarker {
  enabled?: unknown;
  block?: Pick<BlockRecord, 'name' | 'attributes'>;
}

/** Data can bring its own block, which is then drawn in place of the one that shows the data. */
function customBlockMarker(blockData: unknown): CustomBlockMarker | undefined {
  const marker = (blockData as { ___plovistacustomblock?: CustomBlockMarker } | null | undefined)
    ?.___plovistacustomblock;
  return marker?.enabled === true ? marker : undefined;
}

function isRepeatable(attributes: UnknownRecord | undefined): boolean {
  const repeatable = (attributes?.dataSource as DataSourceRecord | null | undefined)?.repeatable;
  return repeatable === true || repeatable === 'Yes' || repeatable === '1';
}

const isHidden = (display: unknown) => display === false || display === 'false' || display === '0';

/** What draws a block: the view of its type, or a list of them over its data where the block asks for that. */
export function blockElement(
  {
    block,
    blockData,
    blockListItem,
    clientId,
    Block: given,
    onAction,
    currentAction,
    handleScroll,
    BlocksView,
    BlockItemRender = BlockItem,
    blocksViewItemIndex,
    skipPageState = false,
  }: BlockItemProps,
  coreDispatch: CoreDispatch,
): ReactElement {
  const marker = customBlockMarker(blockData);
  const common: CommonBlockProps = {
    Block: marker ? blockStore[marker.block?.name ?? ''] : (given ?? blockStore[block.name]),
    clientId: clientId ?? block.clientId,
    innerBlocks: readBlocks(block.innerBlocks),
    onAction,
    BlockItemRender,
    blockData,
    coreDispatch,
    BlockItem,
    BlocksView,
    currentAction,
    handleScroll,
    pageDispatch: coreDispatch,
  };
  if (!blockListItem && isRepeatable(block.attributes))
    return <RepeatableBlockList {...common} block={block} />;
  const single = (
    <SingleBlock
      // Templates may call hooks, so a list that reuses its cells must not swap one block's for another's.
      key={marker?.block?.name ?? block.name}
      common={common}
      block={block}
      marker={marker}
      index={blocksViewItemIndex}
      skipPageState={skipPageState}
    />
  );
  // One item that can't be drawn leaves the rest of its list standing.
  return blockListItem ? (
    <ErrorBoundary name={`An item of type ${block.name}`}>{single}</ErrorBoundary>
  ) : (
    single
  );
}

/**
 * Draws one block, with its attributes evaluated against the state that they name. An unknown type draws nothing.
 *
 * The function has a name of its own: under this one it would hand on itself, which is not memoised.
 */
export const BlockItem: ComponentType<BlockItemProps> = memo(function AnyBlock(props) {
  return blockElement(props, useCoreDispatch());
});

interface SingleBlockProps {
  common: CommonBlockProps;
  block: BlockRecord;
  marker?: CustomBlockMarker;
  index?: number;
  skipPageState: boolean;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'block-attributes': (
      attributes: UnknownRecord | undefined,
      block: BlockRecord,
    ) => UnknownRecord | undefined;
  }
}

function SingleBlock({ common, block, marker, index, skipPageState }: SingleBlockProps) {
  'use no memo';
  const { Block, blockData, currentAction } = common;
  const own = block.attributes;
  // Templates write prices, too.
  useRedraws();
  const data = useStateVars(
    blockData ? { blockItem: blockData, currentAction } : {},
    block.dependencies ?? getDependenciesForBlock(own),
    false,
    { skipPageState },
  );
  if (!Block) return null;

  const filtered = applyFilters('block-attributes', own, block);
  const template = marker ? marker.block?.attributes : filtered;
  const attributes: BlockViewProps['attributes'] =
    own?.__experimentalDisableListItemParser === true ? { ...template } : parse({ template, data });
  attributes.blockItem = blockData;
  if (isHidden(attributes.__display)) return null;
  attributes.__plovistaCustomStyles = getCustomStyle(attributes.__plovistaStylesClassName);

  const { View } = Block;
  return View ? <View {...common} attributes={attributes} blocksViewItemIndex={index} /> : <Text>null</Text>;
}
