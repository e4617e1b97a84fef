import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';

/**
 * The attributes of a block that another one draws in its place: defaults, which are templates, under the other's
 * own. Those have been evaluated and stay as they are, but for the templates that the page wants to be kept.
 */
export function innerAttributes(
  defaults: UnknownRecord,
  { blockItem, __plovistaCustomStyles, ...own }: UnknownRecord,
): UnknownRecord {
  const templates = toList(own.___excludeParsing as ListAttribute<string> | undefined);
  const texts = Object.keys(own).filter((key) => !templates.includes(key));
  return { ...defaults, ...own, ___excludeParsing: texts };
}

/** Blocks that stand in the attributes of another one: their templates, at any depth, have been evaluated with it. */
export const blocksInAttributes = (blocks: ListAttribute<BlockRecord> | undefined): BlockRecord[] =>
  toList(blocks).map((block) => ({
    ...block,
    attributes: innerAttributes({}, block.attributes ?? {}),
    innerBlocks: blocksInAttributes(block.innerBlocks),
  }));
