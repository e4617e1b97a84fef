import { addFilter } from '../hooks/bus';
import type { BlockTable, BlockTypeRecord } from '../types';
import { type Registration, type Registry, readRegistry } from './registry';

export type BlockEntry = Pick<BlockTypeRecord, 'View'>;

declare module '../hooks/points' {
  interface Filters {
    'plovista-blocks': Registration<BlockEntry>;
  }
}

const hook = 'plovista-blocks';

export const blocks = {
  /** A package's block types. */
  registerBlocks(table: BlockTable): void {
    addFilter(hook, 'blocks', (entries) => {
      for (const [name, load] of Object.entries(table)) {
        entries[name] = {
          get View() {
            return load();
          },
        };
      }
      return entries;
    });
  },

  registerBlockType(blockType: BlockTypeRecord): void {
    blocks.registerBlockTypes([blockType]);
  },

  registerBlockTypes(blockTypes: BlockTypeRecord[] = []): void {
    addFilter(hook, 'blocks', (entries) => {
      for (const { name, View } of blockTypes) entries[name] = { View };
      return entries;
    });
  },
};

/**
 * The block types that the renderer draws, by name. It is a snapshot: a type registered later is drawn only after
 * the next `syncBlockStore`. Page descriptions choose the names, so it inherits none, as "constructor".
 */
export let blockStore: Registry<BlockEntry> = {};

export function syncBlockStore(): void {
  blockStore = Object.assign(Object.create(null), readRegistry(hook));
}
