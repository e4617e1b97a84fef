import { useLayoutEffect, useState } from 'react';
import { logError } from '../log/developerLog';
import { storedData } from '../state/storedData';
import { isTrue } from '../switches';
import { parse } from '../template/parse';
import type { InAppPageRecord, PageTypeEntry } from '../types';
import { inAppPageById } from './inAppPageById';

/** The entry itself is the template, so that the condition of a page from outside is a mere text. */
function holds(entry: PageTypeEntry, blockData: unknown): boolean {
  const { condition } = parse({ template: entry, data: { blockData, appStorageStateApi: storedData() } });
  return isTrue(condition);
}

const matchingType = ({ pageTypes = [] }: InAppPageRecord, blockData: unknown): PageTypeEntry | undefined =>
  pageTypes.find((entry) => entry.condition && holds(entry, blockData));

/** A reload brings a page as a new record. */
function isSamePage(a: InAppPageRecord, b: InAppPageRecord): boolean {
  const id = a.id ?? a.inAppPageId;
  return a === b || (id !== undefined && id === (b.id ?? b.inAppPageId));
}

interface Resolution {
  page: InAppPageRecord;
  /** What shows in the page's place, if anything does. */
  replacement?: InAppPageRecord;
}

/**
 * Resolves a page's types: under the first condition that holds, a variant or another page shows in its place. One
 * without blocks is passed over. While the types of the same page are evaluated anew, what is shown stays.
 */
export function useInAppPageTemplate({
  inAppPage,
  blockData,
}: {
  inAppPage?: InAppPageRecord;
  blockData: unknown;
}): [page: InAppPageRecord | undefined, resolving: boolean] {
  const [resolution, setResolution] = useState<Resolution>();
  const page = inAppPage?.pageTypes?.length ? inAppPage : undefined;

  // Before the screen is painted, or the page would show for a moment in place of its variant.
  useLayoutEffect(() => {
    if (!page) return;
    let isCurrent = true;
    const replaceBy = (found: InAppPageRecord | undefined) => {
      if (!isCurrent) return;
      setResolution((previous) => {
        const shown = previous && isSamePage(previous.page, page) ? previous.replacement : undefined;
        return { page, replacement: found?.blocks?.length ? found : shown };
      });
    };

    const entry = matchingType(page, blockData);
    if (!entry) setResolution({ page });
    else if (entry.pageSource === 'pageVariants') replaceBy(page.pageVariants?.[entry.type ?? '']);
    else {
      inAppPageById(entry.pageId ?? '').then(replaceBy, (error) => {
        logError(`The page ${entry.pageId} could not be loaded`, error);
        replaceBy(undefined);
      });
    }
    return () => {
      isCurrent = false;
    };
  }, [page, blockData]);

  if (!page) return [inAppPage, false];
  const isResolved = resolution !== undefined && isSamePage(resolution.page, page);
  return [(isResolved && resolution.replacement) || page, !isResolved];
}
