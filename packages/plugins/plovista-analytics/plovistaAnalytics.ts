/*
 * Connects the analytics hooks to two ways of sending: install events go out at once, the others
 * through the queue. Tracked and system events first pass `interceptEvent`, which can hold them
 * back, and go on with the name and params that it returns.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { reportedParams } from '@plovista/core/log/reported';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { interceptEvent } from '../plovista-intercept-analytics/interceptEvent';
import { queueEvent } from './eventQueue';
import { sendInstallEvent } from './eventsService';

const installEvents = ['app-install', 'update-fcm', 'update-user'];

function collect(name: string, given?: UnknownRecord, context?: UnknownRecord): void {
  const { event, params, shouldSendEvent } = interceptEvent(name, given, context);
  if (shouldSendEvent === false) return;
  // Install events skip `reportedParams`, as the service needs the push token unmasked. A failed
  // request is dropped.
  if (installEvents.includes(event)) sendInstallEvent(event, params).catch(() => {});
  else void queueEvent(event, reportedParams(params));
}

/**
 * Page views pass neither the filter nor the masking.
 */
const collectPage = (screen_id: string, screen_name: string) =>
  void queueEvent('screen_view', { screen_name, screen_id });

export function activateEvents(): void {
  analytics.onTrack(collect);
  analytics.onTrackSystemEvents(collect);
  analytics.onPageTrack(collectPage);
}

/** Sends what the shopper does to the platform's own events service. */
export const plovistaAnalytics: PluginRecord = {
  id: 'plovista-analytics',
  name: 'plovista-analytics',
  activate: activateEvents,
};
