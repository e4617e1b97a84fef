import type * as phone from './launchLink';
import { shop } from './shop';

/** In a browser, `/#/products/linen-shirt` opens what that page of the shop's web site opens on a phone. */
const currentLink = (): string | null =>
  location.hash.startsWith('#/') ? `https://${shop.webDomain}${location.hash.slice(1)}` : null;

/**
 * The browser tells of a link some time after it was followed. One that is followed while the app starts is the launch link,
 * and must not open twice, so its entry in the history says that it was read. Whoever follows it again makes a new entry.
 */
export const getLaunchLink: typeof phone.getLaunchLink = async () => {
  history.replaceState({ ...history.state, isLaunch: true }, '');
  return currentLink();
};

export const onLink: typeof phone.onLink = (listener) => {
  const tell = () => {
    const link = currentLink();
    if (link && !history.state?.isLaunch) listener(link);
  };
  window.addEventListener('hashchange', tell);
  return () => window.removeEventListener('hashchange', tell);
};

/** A page that is loaded again stays at its address. */
export const noteLaunchLink: typeof phone.noteLaunchLink = async () => {};
