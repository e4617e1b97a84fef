import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-intercept-analytics-analytics-params': (event: OutgoingEvent) => OutgoingEvent;
  }
}

export interface OutgoingEvent {
  event: string;
  params?: UnknownRecord;
  context?: UnknownRecord;
  rest: unknown[];
  /** False holds the event back. */
  shouldSendEvent: boolean;
}

/** Lets other code change or hold back an event on its way to the platform's own services. */
export const interceptEvent = (
  event: string,
  params?: UnknownRecord,
  context?: UnknownRecord,
): OutgoingEvent =>
  applyFilters('plovista-intercept-analytics-analytics-params', {
    event,
    params,
    context,
    rest: [],
    shouldSendEvent: true,
  });
