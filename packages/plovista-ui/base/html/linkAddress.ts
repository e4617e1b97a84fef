import { webSite } from '@plovista/platform/webSite';

/** Where a link leads. The shop writes for its web site, where an address may leave out the site itself. */
export function linkAddress(href = ''): string | undefined {
  const link = href.trim();
  // A place further down the same page, which nobody can go to here.
  if (!link || link.startsWith('#')) return undefined;
  if (/^[a-z][a-z\d+.-]*:/i.test(link)) return link;
  return link.startsWith('//') ? `https:${link}` : `${webSite}/${link.replace(/^\//, '')}`;
}
