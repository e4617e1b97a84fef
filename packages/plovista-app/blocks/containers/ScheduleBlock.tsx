import { readDate } from '@plovista/core/services/readDate';
import { focusManager } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { BlockViewProps } from '../../types';
import { InnerBlocks } from '../InnerBlocks';

export interface ScheduleAttributes {
  startTime?: string;
  endTime?: string;
  /** Follows the clock while the block is shown. */
  refreshRequired?: unknown;
}

/** Both ends belong to the window; without one of them there is none. */
function isInWindow({ startTime, endTime }: ScheduleAttributes, now = new Date()): boolean {
  const start = readDate(startTime);
  const end = readDate(endTime);
  return start !== undefined && end !== undefined && now >= start && now <= end;
}

/** Shows its inner blocks only within a window of time. */
export function ScheduleBlock(props: BlockViewProps<ScheduleAttributes>) {
  const { startTime, endTime, refreshRequired } = props.attributes;
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    const check = () => setIsOpen(isInWindow({ startTime, endTime }));
    check();
    // Days may have passed outside the app.
    const stopListening = focusManager.subscribe(check);
    const timer = refreshRequired ? setInterval(check, 1000) : undefined;
    return () => {
      stopListening();
      clearInterval(timer);
    };
  }, [startTime, endTime, refreshRequired]);

  return isOpen ? <InnerBlocks {...props} /> : null;
}
