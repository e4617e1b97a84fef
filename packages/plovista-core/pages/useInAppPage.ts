import isEqual from 'lodash/isEqual';
import pickBy from 'lodash/pickBy';
import { startTransition, useEffect, useReducer, useState } from 'react';
import { createAnswerOrder } from '../dataSources/answerOrder';
import { onSecondChance } from '../services/secondChance';
import { forgetReads } from '../services/sharedReads';
import type { ActionRecord, InAppPageRecord } from '../types';
import { inAppPageById, isHeldPage, knownPage, lastPage } from './inAppPageById';
import { readPage } from './readPage';

export interface PageLoadState {
  loading: boolean;
  inAppPage?: InAppPageRecord;
  error?: unknown;
  response?: { data?: InAppPageRecord };
}

const loaded = (inAppPage?: InAppPageRecord): PageLoadState => ({
  loading: false,
  inAppPage,
  response: { data: inAppPage },
});

const begun = (state: PageLoadState): PageLoadState =>
  state.loading ? state : { ...state, loading: true, error: undefined };

/** The page as found, with those parts of the shown one that are the same: blocks that stay are not drawn anew. */
const keepSame = (shown: InAppPageRecord | undefined, found: InAppPageRecord): InAppPageRecord => ({
  ...found,
  ...pickBy(shown, (member, name) => isEqual(member, found[name])),
});

/**
 * Looks a page up for a screen, again when its id changes or on reload; what is shown stays until the new
 * description is there. An action that brings a page of its own needs no lookup.
 */
export function useInAppPage({
  pageId,
  action,
  mayBeOlder = false,
}: {
  pageId: string;
  action?: ActionRecord;
  /** The backend is not asked again for a page that it has sent before, until a reload. */
  mayBeOlder?: boolean;
}): [PageLoadState, reload: () => void, isReloading: boolean] {
  const [state, setState] = useState<PageLoadState>(() => ({
    loading: true,
    inAppPage: lastPage(pageId),
  }));
  const [reloads, countReload] = useReducer((count: number) => count + 1, 0);
  const [reload] = useState(() => () => {
    // What its blocks show is read anew, too.
    forgetReads();
    setState(begun);
    countReload();
  });
  const [follow] = useState(createAnswerOrder);
  const [first] = useState(() => ({ pageId, known: mayBeOlder ? knownPage(pageId) : undefined }));
  const isFirst = reloads === 0 && pageId === first.pageId;
  const given = readPage(action?.inAppPage) ?? (isFirst ? first.known : undefined);
  const needsLookup = !given;

  useEffect(() => {
    if (!needsLookup) return;
    setState(begun);
    // A screen that opened with the same page draws it once. After a reload a new record has its types evaluated anew.
    const follower = (shown?: InAppPageRecord, found?: InAppPageRecord) => {
      if (reloads === 0) return isEqual(found, shown) ? shown : found;
      return found && isHeldPage(pageId) ? keepSame(shown, found) : found;
    };
    follow(pageId, inAppPageById(pageId), {
      // A page may take long to draw, and must not hold up the tap that opened it.
      onAnswer: (page) =>
        startTransition(() => setState(({ inAppPage }) => loaded(follower(inAppPage, page)))),
      onFailure: (error) => setState((current) => ({ ...current, loading: false, error })),
    });
  }, [pageId, needsLookup, reloads, follow]);

  const hasFailed = needsLookup && state.error !== undefined;
  useEffect(() => (hasFailed ? onSecondChance(reload) : undefined), [hasFailed, reload]);

  const shown = given ? loaded(given) : state;
  return [shown, reload, shown.loading && reloads > 0];
}
