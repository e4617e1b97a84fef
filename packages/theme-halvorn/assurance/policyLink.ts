import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { contactLink } from '@plovista/platform/links';
import { webSite } from '@plovista/platform/webSite';

/** What a link in the retailer's policy leads to. Any other site can stand there, and may ask the app for nothing. */
export function policyLink(link: string): ActionRecord {
  if (link.includes('pages/stores')) return { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' };
  if (contactLink.test(link)) return { action: 'OPEN_URL', params: { url: link } };
  const open = { action: 'OPEN_WEBVIEW', url: link };
  return link.startsWith(`${webSite}/`) ? open : markFromOutside(open);
}
