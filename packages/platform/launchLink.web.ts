import type * as phone from './launchLink';
import { shop } from './shop';

/** In a browser, `/#/products/linen-shirt` opens what that page of the shop's web site opens on a phone. */
const currentLink = (): string | null =>
  location.hash.startsWith('#/') ? `https://${shop.webDomain}${location.hash.slice(1)}` : null;

/** The link that was given out as the one that the app was started with, while the browser may yet tell of it. */
let launchLink: string | null = null;

/** Milliseconds. Whoever follows the same link later means it. */
const patience = 200;

export const getLaunchLink: typeof phone.getLaunchLink = async () => {
  const link = currentLink();
  launchLink = link;
  setTimeout(() => {
    launchLink = null;
  }, patience);
  return link;
};

export const onLink: typeof phone.onLink = (listener) =>
  window.addEventListener('hashchange', () => {
    const link = currentLink();
    const isNew = link !== launchLink;
    launchLink = null;
    if (link && isNew) listener(link);
  });
