/*
 * Connects the app's analytics and event bus to Firebase. A tracked event with an entry in
 * eventTable is translated and sent at once through logEvent; one without an entry keeps its name
 * and goes through passOn, which first asks for the list of unwanted names. Page views, campaign
 * details and the user's id and properties go straight to nativeAnalytics. Activation registers
 * all the handlers, and the settings given then stay in use for the block list.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { isRecord } from '@plovista/platform/isRecord';
import { type EventContext, eventTable } from './eventTable';
import { firebaseEventLog } from './firebaseEventLog';
import { logEvent } from './logEvent';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'firebase-analytics': {
      /**
       * Names of unmapped events to hold back; an entry without a name matches nothing.
       */
      blackListedCustomEvents?: { eventName?: string }[];
      /**
       * Read by itemIdHelper when it builds an item's id.
       */
      change_product_id_format_to_ga4_shopify?: boolean;
    };
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'firebase-analytics-blacklisted-custom-events': AsyncFilter<string[]>;
  }
  interface Events {
    returnExchangeOrder: (about: { orderId?: unknown }) => void;
    cancelOrder: (about: { orderId?: unknown }) => void;
  }
}

/** Events that are no business of Firebase: those that the shop and its plug-ins name. Mapped ones always go out. */
async function isDenied(name: string, settings: UnknownRecord): Promise<boolean> {
  // Plug-ins start from an empty list and may answer later, which is why unmapped events are sent
  // with a delay.
  const named = await applyFilters('firebase-analytics-blacklisted-custom-events', []);
  const { blackListedCustomEvents: entries } = settings;
  // Settings may have any shape: something other than a list counts as empty, and an entry that is
  // no record becomes false, which equals no name.
  const denied = Array.isArray(entries) ? entries.map((entry) => isRecord(entry) && entry.eventName) : [];
  return [...named, ...denied].includes(name);
}

async function passOn(name: string, params: UnknownRecord, context: EventContext, settings: UnknownRecord) {
  // The caller does not wait for this promise, so an error that got out would be an unhandled
  // rejection.
  try {
    if (!(await isDenied(name, settings))) logEvent(name, params, context);
  } catch (error) {
    console.log(`error in sending custom event ${name} `, error);
  }
}

export function activateAnalyticsEvents(settings: UnknownRecord = {}): void {
  analytics.onTrack((name: string, params: UnknownRecord = {}, context: EventContext = {}) => {
    // An own-property check, since a plain lookup of a name such as 'toString' would find what
    // every object inherits.
    if (!Object.hasOwn(eventTable, name)) {
      void passOn(name, params, context, settings);
      return;
    }
    const mapping = eventTable[name];
    if (!mapping) return;
    // Comes before the event is sent, so that the login is already counted for this user.
    if (name === 'user_login' && params.id) nativeAnalytics.setUserId(String(params.id));
    const mapped = mapping.params ? mapping.params(params, context) : {};
    // Undefined means nothing to report, while an empty record is still sent.
    if (mapped) logEvent(mapping.event, mapped, mapping.isBare ? undefined : context);
  });
  analytics.onTrackSystemEvents((name: string, params: UnknownRecord = {}) => {
    if (name === 'campaign_details') handleUTMParams(params);
  });
  analytics.onPageTrack(logScreenView);
}

export const logScreenView = (screen_class: string, screen_name: string): void =>
  nativeAnalytics.logScreenView({ screen_name, screen_class });

export function handleUTMParams({ utm_source, utm_medium, utm_campaign }: UnknownRecord): void {
  // All three are needed: a source and a medium without a campaign report nothing.
  if (!utm_source || !utm_medium || !utm_campaign) return;
  nativeAnalytics.logCampaignDetails({
    source: String(utm_source),
    medium: String(utm_medium),
    campaign: String(utm_campaign),
  });
}

/** Events that screens tell of outside the analytics. */
export function activateEvents(): void {
  onEvent('pincodeCheck', firebaseEventLog.logCheckPIN);
  onEvent('returnExchangeOrder', firebaseEventLog.logReturnExchange);
  onEvent('cancelOrder', firebaseEventLog.logCancelOrder);
  onEvent('pageId', firebaseEventLog.logScreenName);
  // The id goes on as it is, null included, and each property takes a call of its own.
  onEvent('firebase-user', ({ id, properties }) => {
    nativeAnalytics.setUserId(id);
    for (const [name, value] of Object.entries(properties)) nativeAnalytics.setUserProperty(name, value);
  });
}

/** Reports to Firebase Analytics, under the names and in the shape that its reports on shops expect. */
export const firebaseAnalytics: PluginRecord<'firebase-analytics'> = {
  id: 'firebase-analytics',
  name: 'Firebase analytics',
  activate(entry) {
    activateEvents();
    activateAnalyticsEvents(entry?.settings);
  },
};
