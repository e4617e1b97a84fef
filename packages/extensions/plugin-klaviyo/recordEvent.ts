import type { ServiceEvent } from '@plovista/core/analytics/serviceEvent';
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

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plugin-klaviyo': Partial<KlaviyoSettings>;
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    klaviyoEventData: (event: ServiceEvent) => ServiceEvent | null | Promise<ServiceEvent | null>;
  }
}

/** Events are reported while other plug-ins are still being activated, when `getExtensionConfig` has nothing yet. */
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
  eventObject?: object,
): Promise<void> {
  try {
    if (isDenied(name)) return;
    const data = await applyFilters('klaviyoEventData', { eventName: name, params: properties, eventObject });
    klaviyo.createEvent({ name: `App ${name}`, properties: withoutMissing(data?.params ?? {}) });
  } catch (error) {
    console.log('klaviyo createEvent error ', error);
  }
}
