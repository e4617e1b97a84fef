import type * as phone from './launchLink';
import { shop } from './shop';

/** In a browser, `/#/products/linen-shirt` opens what that page of the shop's web site opens on a phone. */
const currentLink = (): string | null =>
  location.hash.startsWith('#/') ? `https://${shop.webDomain}${location.hash.slice(1)}` : null;

export const getLaunchLink: typeof phone.getLaunchLink = async () => currentLink();

export const onLink: typeof phone.onLink = (listener) =>
  window.addEventListener('hashchange', () => {
    const link = currentLink();
    if (link) listener(link);
  });
