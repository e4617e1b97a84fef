import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { redact } from '@plovista/core/log/redact';
import { reportedContext, reportedParams } from '@plovista/core/log/reported';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { interceptEvent } from './interceptEvent';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-intercept-analytics': {
      intercept_url?: string;
      enable_events?: boolean;
      enable_intercept_events?: boolean;
    };
  }
}

let baseUrl = '';

/** Each part of the path is one segment of the address, whatever characters it has. A report that fails is lost. */
function forward(path: unknown[], body: UnknownRecord): void {
  const segments = path.map((part) => encodeURIComponent(String(part)));
  http.post([baseUrl, ...segments].join('/'), body).catch(() => {});
}

function forwardEvent(name: string, given?: UnknownRecord, context?: UnknownRecord): void {
  const { event, params, rest, shouldSendEvent, ...about } = interceptEvent(name, given, context);
  if (!shouldSendEvent) return;
  const reported = { params: reportedParams(params), context: reportedContext(about.context) };
  forward(['track', event], { event, ...reported, rest });
}

const forwardPage = (pageId: string, name: string, context?: UnknownRecord) =>
  forward(['page', pageId], { name, context: reportedContext(context) });

/** Stands in for a call into another service's SDK. */
const divert =
  (_call: unknown, handler: string) =>
  (...params: unknown[]): void =>
    forward(['track', handler, params[0]], { params: redact(params) });

/** Forwards what the app reports to an address that the shop has set, some of it in place of another service. */
export const interceptAnalytics: PluginRecord<'plovista-intercept-analytics'> = {
  id: 'plovista-intercept-analytics',
  name: 'Plovista-intercept-analytics',
  activate(entry) {
    const { intercept_url, enable_events, enable_intercept_events } = entry?.settings ?? {};
    baseUrl = typeof intercept_url === 'string' ? intercept_url : '';
    if (enable_events === true) {
      analytics.onTrack(forwardEvent);
      analytics.onTrackSystemEvents(forwardEvent);
      analytics.onPageTrack(forwardPage);
    }
    if (enable_intercept_events === true) {
      addFilter('global-analytics-event-handler', 'intercept-ap', divert);
    }
  },
};
