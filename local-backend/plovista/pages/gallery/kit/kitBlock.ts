import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { demoBlock } from '../../../build';

/** A view of the platform's older kit, by its name. `packages/demo/gallery/kit` has them. */
export const kitBlock = (
  name: string,
  attributes: UnknownRecord = {},
  innerBlocks: BlockRecord[] = [],
): BlockRecord => ({ ...demoBlock(`kit/${name}`, attributes), innerBlocks });
