import type * as phone from './launchLink';
import { shop } from './shop';

/** In a browser, `/#/products/linen-shirt` opens what that page of the shop's web site opens on a phone. */
const currentLink = (): string | null =>
  location.hash.startsWith('#/') ? `https://${shop.webDomain}${location.hash.slice(1)}` : null;

/** Whether the link that the app was started with is still being read. */
let isStarting = false;

/**
 * The browser tells of a link a moment after it was followed. One that is followed while the app starts is the launch link,
 * and must not open twice, so this waits until the browser has told all that it had to tell.
 */
export const getLaunchLink: typeof phone.getLaunchLink = async () => {
  isStarting = true;
  await new Promise((resolve) => setTimeout(resolve, 0));
  isStarting = false;
  return currentLink();
};

export const onLink: typeof phone.onLink = (listener) =>
  window.addEventListener('hashchange', () => {
    const link = currentLink();
    if (link && !isStarting) listener(link);
  });
