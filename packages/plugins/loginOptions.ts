import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { BlockRecord } from '@plovista/core/types';

/** Puts a way in on the page that offers them. */
export const addLoginOption = (entry: BlockRecord, position: number, namespace: string): void =>
  addBlocksToPage('LoginOptions', [entry], { inside: 'login-layout', at: position }, { namespace });
