import { shop } from './shop';

/**
 * Where each service lives. A build that sets `EXPO_PUBLIC_BACKEND_URL` reaches all of them below that one
 * address, each under its short name and with its own path unchanged, so that a local or staging backend can
 * stand in for any of them.
 */
export const serviceHosts = {
  plovista: (projectId: string) => `https://pid-${projectId}.api.plovista.example`,
  events: () => 'https://events.plovista.example',
  capture: () => 'https://capture.plovista.example',
  shopify: () => `https://${shop.storeDomain}`,
};

export type Service = keyof typeof serviceHosts;

/** The address before a service's own path, without a slash at its end. */
export function serviceUrl(service: Service, projectId = shop.projectId): string {
  const backend = process.env.EXPO_PUBLIC_BACKEND_URL;
  return backend ? `${backend.replace(/\/+$/, '')}/${service}` : serviceHosts[service](projectId);
}
