import { whenIdle } from '@plovista/platform/idle';
import { applyFilters } from '../hooks/bus';
import { emitEvent, onEvent } from '../hooks/events';
import type { AsyncFilter, Listener } from '../hooks/points';
import type { UnknownRecord } from '../types';

type Report = (name: string, params?: UnknownRecord, context?: UnknownRecord) => void;

interface Reports {
  'analytics-event-v2': Report;
  'analytics-system-event': Report;
  'analytics-page-v2': (pageId: string, pageName: string, context?: UnknownRecord) => void;
  'analytics-sdk-event-v2': Report;
  'analytics-identify-v2': (userId: unknown, traits?: UnknownRecord, context?: UnknownRecord) => void;
}

declare module '../hooks/points' {
  interface Events extends Reports {}
  interface Filters {
    'plovista-analytics-providers': AsyncFilter<UnknownRecord>;
  }
}

let readSessionId: () => Promise<string | null | undefined> = async () => undefined;

/** Whoever keeps the app's session hands in how to read its id. */
export function provideSessionId(read: typeof readSessionId): void {
  readSessionId = read;
}

/*
 * Reports and subscriptions wait until the app is idle, in the order of the calls: analytics never delays a touch, and
 * a listener added before a report hears it.
 */

const report =
  <Name extends keyof Reports>(event: Name) =>
  (...told: Parameters<Reports[Name]>): void =>
    void whenIdle(() => emitEvent(event, ...told));

/** Callers pass a namespace of their own, which plays no part. */
const subscribe =
  <Name extends keyof Reports>(event: Name) =>
  (listener: Listener<Name>, _namespace?: string): void =>
    void whenIdle(() => onEvent(event, listener));

/** Tells listeners what the shopper does, without knowing which services listen. */
export const analytics = {
  track(name: string, params?: UnknownRecord, context: UnknownRecord = {}): void {
    void whenIdle(() => emitEvent('analytics-event-v2', name, params, { ...context, eventParams: params }));
  },
  trackSystemEvents: report('analytics-system-event'),
  page: report('analytics-page-v2'),
  sdkTrack: report('analytics-sdk-event-v2'),

  /** Told at once, so only to those who listen already. */
  identify(...told: Parameters<Reports['analytics-identify-v2']>): void {
    emitEvent('analytics-identify-v2', ...told);
  },

  onTrack: subscribe('analytics-event-v2'),
  onTrackSystemEvents: subscribe('analytics-system-event'),
  onPageTrack: subscribe('analytics-page-v2'),
  onSdkTrack: subscribe('analytics-sdk-event-v2'),
  onIdentify: (listener: Listener<'analytics-identify-v2'>, _namespace?: string): void =>
    onEvent('analytics-identify-v2', listener),

  getPlovistaSessionId: () => readSessionId(),
};

export async function analyticsProviders(): Promise<UnknownRecord> {
  return applyFilters('plovista-analytics-providers', {});
}

/** An older entry point: listeners hear the event twice, at once without a context, and later with one. */
export function sendAnalyticsEvent(name: string, params?: UnknownRecord): void {
  analytics.track(name, params);
  emitEvent('analytics-event-v2', name, params);
}
