import type { BlockRecord } from '@plovista/core/types';
import { BlockItem } from '../renderer/BlockItem';
import type { OnAction } from '../types';
import { StatusLayout } from '../ui/StatusLayout';

export interface ToolbarIconBarProps {
  blocks: BlockRecord[];
  handleAction: OnAction;
}

/** The blocks at the end of a page's header, such as search and cart. */
export const ToolbarIconBar = ({ blocks, handleAction }: ToolbarIconBarProps) => (
  <StatusLayout style={{ flexDirection: 'row', alignItems: 'center', marginEnd: 8 }}>
    {blocks.map((block, position) => (
      <BlockItem key={position} block={block} onAction={handleAction} skipPageState />
    ))}
  </StatusLayout>
);
