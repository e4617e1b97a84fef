import type { ServiceEvent } from '@plovista/core/analytics/serviceEvent';
import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import get from 'lodash/get';
import omit from 'lodash/omit';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For a plug-in that reports to MoEngage. */
    moengageEventData: (event: ServiceEvent) => ServiceEvent | Promise<ServiceEvent>;
  }
}

/** What each event says besides, by the place where the thing that it is about has it. */
const added: Record<string, Record<string, string>> = {
  'Product Viewed': { 'Variant ID': 'product.variants.edges[0].node.id', 'Product Handle': 'product.handle' },
  'Removed from Cart': { ProductType: 'product.productType' },
  'Order placed': { 'Variation Title': 'cart.lineItems.edges[0].node.variant.product.title' },
};

function changeEvent({ eventName, params, eventObject }: ServiceEvent): ServiceEvent {
  if (eventName === 'Checkout Started') {
    return { eventName, params: { ...omit(params, 'Product ID'), 'Product IDs': eventObject } };
  }
  const found = Object.entries(Object.hasOwn(added, eventName) ? (added[eventName] ?? {}) : {})
    .map(([name, path]) => [name, get(eventObject, path)])
    .filter(([, value]) => value !== undefined);
  return { eventName, params: { ...params, ...Object.fromEntries(found) } };
}

export const enableCustomEvents = (): void => addFilter('moengageEventData', 'custom-events', changeEvent);

/** Events of another retailer, as its marketing service expects them. */
export function morlunePlugin(projectId: string): PluginRecord {
  const id = `morlune-${projectId}`;
  return { id, name: id, activate: enableCustomEvents };
}
