import type { BlockRecord } from '@plovista/core/types';
import { useState } from 'react';

/** What leads back to the first level. */
const top: BlockRecord = { name: '', attributes: { text: 'Main menu' } };

interface Level {
  entry: BlockRecord;
  items: BlockRecord[];
}

/** The level of a menu of blocks that is shown, and the entries that were opened on the way there. */
export function useMenuItems({ innerBlocks = [] }: { innerBlocks?: BlockRecord[] }) {
  const [levels, setLevels] = useState<Level[]>([]);
  return {
    items: levels.at(-1)?.items ?? innerBlocks,
    breadCrumb: [top, ...levels.map(({ entry }) => entry)],
    setCurrentItems: (entry: BlockRecord, items: BlockRecord[]) => setLevels([...levels, { entry, items }]),
    onPressBracumb: (_crumb: BlockRecord, index: number) => setLevels(levels.slice(0, index)),
    resetMenu: () => setLevels([]),
  };
}
