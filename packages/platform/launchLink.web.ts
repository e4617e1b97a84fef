import type * as phone from './launchLink';
import { shop } from './shop';

/** In a browser, `/#/products/linen-shirt` opens what that page of the shop's web site opens on a phone. */
const currentLink = (): string | null =>
  location.hash.startsWith('#/') ? `https://${shop.webDomain}${location.hash.slice(1)}` : null;

/** The link that was given out as the one that the app was started with. The browser may yet tell of it as a change. */
let launchLink: string | null = null;

export const getLaunchLink: typeof phone.getLaunchLink = async () => {
  launchLink = currentLink();
  return launchLink;
};

export const onLink: typeof phone.onLink = (listener) =>
  window.addEventListener('hashchange', () => {
    const link = currentLink();
    const isNew = link !== launchLink;
    launchLink = null;
    if (link && isNew) listener(link);
  });
