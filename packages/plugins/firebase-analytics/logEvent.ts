import type { ServiceEvent } from '@plovista/core/analytics/serviceEvent';
import { applyFilters } from '@plovista/core/hooks/bus';
import { reportedParams } from '@plovista/core/log/reported';
import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { isRecord } from '@plovista/platform/isRecord';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** It must answer at once. Without a name, the event stays here. */
    firebaseEventData: (event: ServiceEvent) => ServiceEvent | null | undefined;
  }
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

function limit(params: UnknownRecord): UnknownRecord {
  try {
    return shortenTexts(params);
  } catch (error) {
    console.log('Error limiting params:', error);
    return params;
  }
}

/** Sends an event to Firebase. */
export function logEvent(eventName: string, params?: UnknownRecord, eventObject?: object): void {
  const data = applyFilters('firebaseEventData', { eventName, params: withCustomer(params), eventObject });
  if (data?.eventName) nativeAnalytics.logEvent(data.eventName, limit(reportedParams(data.params)));
}
