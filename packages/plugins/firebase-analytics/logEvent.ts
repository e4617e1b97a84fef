import { applyFilters } from '@plovista/core/hooks/bus';
import { redact } from '@plovista/core/log/redact';
import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { isRecord } from '@plovista/platform/isRecord';

/** What other code may change on the way to Firebase. Without a name, the event stays here. */
interface EventData {
  eventName?: string;
  params?: UnknownRecord;
  /** What the app knows of the event besides. */
  eventObject?: unknown;
}

/** The longest text that Firebase keeps. */
const longestText = 100;

/** Texts that stand in a list themselves stay whole. */
function shortenItem(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(shortenItem);
  return isRecord(value) ? shortenTexts(value) : value;
}

const shortenTexts = (params: UnknownRecord): UnknownRecord =>
  Object.fromEntries(
    Object.entries(params).map(([key, value]) => [
      key,
      typeof value === 'string' ? value.slice(0, longestText) : shortenItem(value),
    ]),
  );

/** The event's parameters with the customer's id, whatever id they came with. */
export function withCustomer(params?: UnknownRecord): UnknownRecord {
  const id = getUser()?.id;
  return id ? { ...params, user_id: id } : { ...params };
}

function limit(params: UnknownRecord = {}): UnknownRecord {
  try {
    return shortenTexts(params);
  } catch (error) {
    console.log('Error limiting params:', error);
    return params;
  }
}

/** Sends an event to Firebase. Filters on `firebaseEventData` must answer at once. */
export function logEvent(eventName: string, params?: UnknownRecord, eventObject?: unknown): void {
  const given: EventData = { eventName, params: withCustomer(params), eventObject };
  const data = applyFilters<EventData | null | undefined>('firebaseEventData', given);
  if (data?.eventName) nativeAnalytics.logEvent(data.eventName, limit(redact(data.params)));
}
