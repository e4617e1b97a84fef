/*
 * Connects the app's analytics to Klaviyo. Activation stores the settings, starts the SDK,
 * introduces a shopper who is already known and then subscribes to events. From there each tracked
 * event is looked up in `metrics`: a described one is recorded here, a function records for
 * itself, and an unlisted one goes out under its own name with its parameters as texts.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { valueAt } from '@plovista/core/dataSources/values';
import { addFilter } from '@plovista/core/hooks/bus';
import { reportedParams } from '@plovista/core/log/reported';
import { getUser } from '@plovista/core/services/user';
import type { ActionRecord, PluginRecord, UnknownRecord } from '@plovista/core/types';
import { type KlaviyoProfile, klaviyo } from '@plovista/platform/klaviyo';
import type { PushNotification } from '@plovista/platform/push';
import type { EventContext } from './eventContext';
import { metrics } from './metrics';
import { holder, recordEvent } from './recordEvent';
import { textForm } from './texts';

/**
 * A failing SDK call is only logged, so it stops neither activation nor a login.
 */
function setProfile(profile: KlaviyoProfile): void {
  try {
    klaviyo.setProfile(profile);
  } catch (error) {
    console.log('Error in klaviyo setProfile:', error);
  }
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

function introduceCustomer(): void {
  const { email, firstName, lastName, phone } = getUser() ?? {};
  if (!email) return;
  setProfile({
    email: text(email),
    firstName: text(firstName),
    lastName: text(lastName),
    phoneNumber: text(phone),
  });
}

function track(name: string, given: UnknownRecord = {}, context: EventContext = {}): void {
  // `hasOwn` keeps an event called 'constructor', say, from finding an inherited function, which
  // would then be called as a recorder.
  const metric = Object.hasOwn(metrics, name) ? metrics[name] : undefined;
  if (!metric) {
    void recordEvent(name, textForm(reportedParams(given)), context);
    return;
  }
  const params = textForm(given);
  if (typeof metric === 'function') {
    metric(params, context);
    return;
  }
  const properties = metric.properties ? metric.properties(params, context) : {};
  // Chooses what filters get as `eventObject`. The key `nothing` stands for undefined, and a
  // metric without `about` passes its context.
  const about = { params, nothing: undefined, context }[metric.about ?? 'context'];
  // Undefined from `properties` drops the event, while a metric that has no `properties` function
  // is recorded with an empty object.
  if (properties) void recordEvent(metric.name, properties, about);
}

export function analyticsSetProfile({ email }: UnknownRecord = {}): void {
  if (email) setProfile({ email: text(email) });
}

/** Klaviyo is not told which pages are looked at. */
export function setPageView(_pageName: string): void {}

/** Klaviyo needs nothing besides its key. */
export function configureAnalytics(_options?: unknown): void {}

export function activateEvents(): void {
  analytics.onTrack(track);
  analytics.onPageTrack((_pageId, pageName) => setPageView(pageName));
  analytics.onIdentify((_userId, traits) => analyticsSetProfile(traits));
}

/** The link that a marketing message carries, as the action that opens it. */
function linkOf(notification: PushNotification | ActionRecord) {
  // `_data` wins over `data` when a message has both.
  const url = valueAt(valueAt(notification, '_data') ?? notification.data, 'url');
  return url ? { type: 'DEEPLINK_ACTION', params: { url } } : null;
}

/** Tells the retailer's marketing service who shops, and what for. */
export const klaviyoPlugin: PluginRecord<'plugin-klaviyo'> = {
  id: 'plugin-klaviyo',
  activate(entry) {
    // The settings come first, because `recordEvent` reads the denied names from this holder.
    holder.setSettings(entry?.settings);
    klaviyo.initialize(text(entry?.settings?.publicAPIKey));
    introduceCustomer();
    addFilter('push-ios-notification-data', 'klaviyo-notification-data', linkOf);
    activateEvents();
  },
};
