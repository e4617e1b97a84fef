import type { ActionRecord } from '@plovista/core/types';
import { useRef } from 'react';
import type { OnAction } from '../types';

export interface TapAttributes {
  plovistaAction?: ActionRecord;
  /** After `conditionalClickCount` taps another action runs, and the count starts again. */
  conditionalClick?: unknown;
  conditionalClickCount?: unknown;
  conditionalClickAction?: ActionRecord;
}

/** What a tap on an image does. */
export function useTaps(attributes: TapAttributes, onAction: OnAction | undefined): () => void {
  const { plovistaAction, conditionalClick, conditionalClickCount, conditionalClickAction } = attributes;
  const taps = useRef(0);
  return () => {
    taps.current += 1;
    const isConditional = Boolean(conditionalClick) && taps.current === conditionalClickCount;
    if (isConditional) taps.current = 0;
    const action = isConditional ? conditionalClickAction : plovistaAction;
    if (action) void onAction?.(action);
  };
}
