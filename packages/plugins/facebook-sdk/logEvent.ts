import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { type FacebookParams, facebook } from '@plovista/platform/facebook';

interface FacebookEvent {
  eventName: string;
  /** What it is worth. */
  eventPrice?: number;
  params: FacebookParams;
  /** The product or the cart that the event is about. */
  eventObject?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    fb_events_params: (event: FacebookEvent) => FacebookEvent;
    /** Another plug-in may take the call in the SDK's place, with the parameters that it has there. */
    'global-analytics-event-handler': (call: SdkCall, service: string) => SdkCall;
  }
}

type SdkCall = (...params: never[]) => void;

const divertible = <Call extends SdkCall>(call: Call): Call =>
  applyFilters('global-analytics-event-handler', call, 'facebook') as Call;

/** The one way to Facebook's events. */
export function logEvent(event: FacebookEvent): void {
  const { eventName, eventPrice, params } = applyFilters('fb_events_params', event);
  const isPurchase = eventName === 'fb_mobile_purchase';
  try {
    if (isPurchase) divertible(facebook.logPurchase)(Number(eventPrice), String(params.fb_currency), params);
    else divertible(facebook.logEvent)(eventName, eventPrice, params);
  } catch (error) {
    logError(`Error while logging ${isPurchase ? 'purchase event' : 'event'} to facebook`, error);
  }
}
