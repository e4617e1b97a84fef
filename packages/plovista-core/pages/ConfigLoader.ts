import { useEffect } from 'react';
import { convertArraytoPages, getPageTemplates, getReusableBlocks } from './pageLists';
import { reusableBlockStoreApi } from './reusableBlockStore';
import { templateStoreApi } from './templateStore';

async function loadTemplates(): Promise<void> {
  const { inAppPages } = await getPageTemplates();
  if (inAppPages) templateStoreApi().getState().setTemplatePages(convertArraytoPages(inAppPages));
}

async function loadReusableBlocks(): Promise<void> {
  const { inAppPages = [] } = await getReusableBlocks();
  const { addReusableBlock } = reusableBlockStoreApi().getState();
  for (const [id, set] of Object.entries(convertArraytoPages(inAppPages))) addReusableBlock(id, set);
}

/** Brings the published page templates and reusable blocks up to date, once a start. It draws nothing. */
export function ConfigLoader(): null {
  useEffect(() => {
    // Without an answer the app goes on with what it stored the last time.
    loadTemplates().catch(() => {});
    loadReusableBlocks().catch(() => {});
  }, []);
  return null;
}
