import { webSite } from '@plovista/platform/webSite';

/** A page of the retailer's web site, as it looks within the app. */
export const webPage = (name: string): string => `${webSite}/pages/${name}?webview=staticPage`;
