import type { BlockRecord } from '@plovista/core/types';
import { useState } from 'react';

export interface PageBreak {
  visibleBlocks: BlockRecord[];
  loadNextPage(): void;
  /** Shows as many stretches as it takes to reach a block. */
  loadUntil(index: number): void;
  /** How near the end the next stretch is loaded, in visible lengths. */
  scrollThreshold: number;
}

const isBreak = (block: BlockRecord) => block.name === 'plovista/page-break';

/** Where the stretch ends that begins at `start`; the page-break there belongs to the next one. */
function endOfStretch(blocks: BlockRecord[], start: number): number {
  const next = blocks.findIndex((block, index) => index > start && isBreak(block));
  return next === -1 ? blocks.length : next;
}

/**
 * Cuts a long page at its page-break blocks and shows one stretch more each time it is asked to. It starts again
 * when other blocks come, but not when the same ones have been loaded again.
 */
export function usePageBreak({ blocks, enabled }: { blocks: BlockRecord[]; enabled: boolean }): PageBreak {
  const [shown, setShown] = useState({ page: '', end: 0 });
  const firstBreak = enabled ? blocks.find(isBreak) : undefined;
  if (!firstBreak) {
    return { visibleBlocks: blocks, loadNextPage() {}, loadUntil() {}, scrollThreshold: 0.5 };
  }

  const page = blocks.map((block) => block.clientId ?? block.name).join();
  const end = shown.page === page ? shown.end : endOfStretch(blocks, 0);
  return {
    visibleBlocks: blocks.slice(0, end),
    loadNextPage() {
      if (end < blocks.length) setShown({ page, end: endOfStretch(blocks, end) });
    },
    loadUntil(index) {
      let reached = end;
      while (reached <= index && reached < blocks.length) reached = endOfStretch(blocks, reached);
      setShown({ page, end: reached });
    },
    scrollThreshold: Number(firstBreak.attributes?.scrollThreshold) || 1,
  };
}
