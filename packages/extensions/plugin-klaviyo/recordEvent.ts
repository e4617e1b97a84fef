import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { klaviyo } from '@plovista/platform/klaviyo';
import { createSettingsHolder } from '../settingsHolder';

interface KlaviyoSettings {
  publicAPIKey: string;
  /** Metrics whose name is part of one of these stay here. */
  blackListedEvents: unknown;
}

interface EventData {
  eventName: string;
  params?: UnknownRecord;
  /** What the app knows of the event besides. */
  eventObject?: unknown;
}

export const holder = createSettingsHolder<KlaviyoSettings>();

function isDenied(name: string): boolean {
  const entries: unknown = holder.settings?.blackListedEvents;
  return (
    Array.isArray(entries) &&
    entries.some((entry) => isRecord(entry) && String(entry.eventName ?? '').includes(name))
  );
}

const withoutMissing = (properties: UnknownRecord): UnknownRecord =>
  Object.fromEntries(Object.entries(properties).filter(([, value]) => value !== undefined && value !== null));

/** Records a metric, with what filters make of its properties. Its name stays. */
export async function recordEvent(
  name: string,
  properties: UnknownRecord,
  eventObject?: unknown,
): Promise<void> {
  try {
    if (isDenied(name)) return;
    const given: EventData = { eventName: name, params: properties, eventObject };
    const data = await applyFilters<EventData | null | Promise<EventData | null>>('klaviyoEventData', given);
    klaviyo.createEvent({ name: `App ${name}`, properties: withoutMissing(data?.params ?? {}) });
  } catch (error) {
    console.log('klaviyo createEvent error ', error);
  }
}
