import { addFilter } from '@plovista/core/hooks/bus';

/** In a browser, `/#/demo/screens` opens the page with the id "screens", whatever leads there otherwise. */
export function registerDemoPageLinks(): void {
  addFilter('deeplink-url-custom-action', 'demo', (taken, { url }) => {
    const pageId = /\/demo\/([\w-]+)$/.exec(url)?.[1];
    return pageId ? { action: 'OPEN_INAPP_PAGE', pageId } : taken;
  });
}
