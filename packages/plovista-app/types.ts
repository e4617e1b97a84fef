import type {
  ActionCall,
  ActionRecord,
  ActionResult,
  BlockRecord,
  BlockTypeRecord,
  CoreDispatch,
  InAppPageRecord,
  UnknownRecord,
} from '@plovista/core/types';
import type { ComponentType } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { EvaluatedRecord } from './attributes';

/** Runs an action through the dispatcher of the page and completes with what its handler gives. */
export type OnAction = <Name extends string>(action: ActionCall<Name>) => Promise<ActionResult<Name>>;

export type ScrollHandler = (event?: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Draws one block of a page description. */
export interface BlockItemProps {
  block: BlockRecord;
  /** The data the block shows: the page's block data, or the item of a list. */
  blockData?: unknown;
  /** Set by a repeatable list that draws one of its items. */
  blockListItem?: boolean;
  /** Takes the place of the block's own id. */
  clientId?: string;
  /** Takes the place of the registered type. */
  Block?: Pick<BlockTypeRecord, 'View'>;
  onAction?: OnAction;
  currentAction?: ActionRecord;
  handleScroll?: ScrollHandler;
  BlocksView?: ComponentType<BlocksViewProps>;
  BlockItemRender?: ComponentType<BlockItemProps>;
  blocksViewItemIndex?: number;
  /** For blocks that live outside any page, such as toolbar icons. */
  skipPageState?: boolean;
}

/** Draws the blocks of a whole page description. */
export interface BlocksViewProps {
  inAppPage?: InAppPageRecord;
  onAction?: OnAction;
  currentAction?: ActionRecord;
  handleScroll?: ScrollHandler;
  headerHeight?: number;
  isRefreshing?: boolean;
  onRefresh?: () => void;
  /** Takes the place of the page's block data. */
  customBlockData?: unknown;
  /** Identity of the list; another key builds it anew. */
  blockListKey?: string;
}

/** What every block's view receives. `A` types the attributes that the view reads. */
export interface BlockViewProps<A extends object = UnknownRecord> {
  /** The block's attributes with their templates evaluated, which makes records of lists: `toList` gives them back. */
  attributes: EvaluatedRecord<A> & { blockItem?: unknown; __plovistaCustomStyles?: UnknownRecord };
  /** Not drawn yet: the view draws them with `BlockItemRender`, or with `BlockItem` to share its list state. */
  innerBlocks?: BlockRecord[];
  clientId?: string;
  blockData?: unknown;
  onAction?: OnAction;
  coreDispatch: CoreDispatch;
  /** The same function as `coreDispatch`. */
  pageDispatch: CoreDispatch;
  /** The action that opened the page. */
  currentAction?: ActionRecord;
  handleScroll?: ScrollHandler;
  Block?: Pick<BlockTypeRecord, 'View'>;
  BlockItem: ComponentType<BlockItemProps>;
  BlockItemRender: ComponentType<BlockItemProps>;
  BlocksView?: ComponentType<BlocksViewProps>;
  /** The place in a repeatable list; absent outside lists. */
  blocksViewItemIndex?: number;
  /** Only given when another component draws the view directly. */
  onPress?: () => void;
}
