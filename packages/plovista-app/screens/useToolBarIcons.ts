import { applyFilters } from '@plovista/core/hooks/bus';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-hide-toolbar-icons-on-pages': (pageIds: string[]) => string[];
  }
}

const none: BlockRecord[] = [];

/** The toolbar icons of a page: none where it or a plug-in hides them, else the first that is registered for it. */
function chooseIcons(inAppPage: InAppPageRecord | undefined, pageId: string): BlockRecord[] {
  if (inAppPage?.attributes?.showToolbarIcons === false) return none;
  if (applyFilters('plovista-hide-toolbar-icons-on-pages', []).includes(pageId)) return none;
  const registered = toolBarIcons.getToolbarIcons();
  const ownEntry = registered[pageId];
  if (ownEntry) return ownEntry.icons ?? none;
  return inAppPage?.toolBarItems ?? registered['*']?.icons ?? none;
}

export function useToolBarIcons({
  inAppPage,
  pageId,
}: {
  inAppPage?: InAppPageRecord;
  pageId: string;
}): [BlockRecord[], Dispatch<SetStateAction<BlockRecord[]>>] {
  const [icons, setIcons] = useState(none);
  useEffect(() => setIcons(chooseIcons(inAppPage, pageId)), [inAppPage, pageId]);
  return [icons, setIcons];
}
