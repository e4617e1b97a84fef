import type { BlockRecord } from '@plovista/core/types';
import { palette } from '../../../pictures/palette';
import { note, panel } from '../../build';

/** A block below the words that say what it shows. */
export const example = (what: string, ...blocks: BlockRecord[]): BlockRecord =>
  panel(
    { paddingTop: 18, paddingBottom: 6 },
    note(what, { color: palette.slate, paddingBottom: 8 }),
    ...blocks,
  );
