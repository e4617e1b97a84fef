import { HttpError, http } from '@plovista/platform/http';
import { Platform } from 'react-native';
import { appSettings } from '../appSettings';
import { buildQuery, getInAppPageBaseUrl } from '../config/project';
import { applyFilters } from '../hooks/bus';
import { logError } from '../log/developerLog';
import { getExtensionAsBoolean } from '../plugins/extensionSettings';
import { pages } from '../registries/pages';
import { copyRecords } from '../services/copyRecords';
import { readAhead, readOnce } from '../services/sharedReads';
import { appStorageApi } from '../state/appStorage';
import { keepShopTemplates } from '../template/shopTemplates';
import type { InAppPageRecord } from '../types';
import { readPage } from './readPage';
import { reusableBlockStoreApi } from './reusableBlockStore';
import { templateStoreApi } from './templateStore';

declare module '../hooks/points' {
  interface Filters {
    'inapp-page-should-load-from-remote': (isRemote: boolean, about: { pageId: string }) => boolean;
    'inapp-page-url': (url: string, about: { pageId: string }) => string;
    'inapp-page-data-response': (page: InAppPageRecord, about: { pageId: string }) => InAppPageRecord;
  }
}

/** A page that the app holds: a template, else a set of reusable blocks, else a registered page. */
function heldPage(pageId: string): InAppPageRecord | undefined {
  if (applyFilters('inapp-page-should-load-from-remote', false, { pageId })) return undefined;
  const templates = getExtensionAsBoolean('app-settings', 'disable_dashboard_templates')
    ? {}
    : templateStoreApi().getState().templatePages;
  const { reusableBlocks } = reusableBlockStoreApi().getState();
  const holder = [templates, reusableBlocks, pages.getAllPages()].find((held) => Object.hasOwn(held, pageId));
  return holder?.[pageId];
}

export const isHeldPage = (pageId: string): boolean => heldPage(pageId) !== undefined;

interface Found {
  description?: unknown;
  /** The status that the backend answered with, where that tells of an error. */
  failure?: number;
}

/** Nothing for an id that has no address: as segments of a path, dots lead out of the pages' address, encoded or not. */
function addressOf(pageId: string): string | undefined {
  if (pageId === '.' || pageId === '..') return undefined;
  const language = appStorageApi().getState().language || appSettings.getOption('defaultLanguage', '');
  const query = buildQuery(Platform.OS, { language: String(language) });
  const url = `${getInAppPageBaseUrl()}/${encodeURIComponent(pageId)}?${query}`;
  return applyFilters('inapp-page-url', url, { pageId });
}

const remotePage = (url: string) => ({
  key: url,
  async read(): Promise<Found> {
    const { data, status } = await http.getWithRetry(url).catch((error: unknown) => {
      if (error instanceof HttpError && error.response) return error.response;
      throw error;
    });
    if (typeof data === 'string') throw new Error(`What came from ${url} is no page`);
    return { description: data, failure: status < 400 ? undefined : status };
  },
  isGood: ({ failure }: Found) => !failure,
});

async function findPage(pageId: string): Promise<Found> {
  const held = heldPage(pageId);
  if (held) return { description: copyRecords(held) };
  const url = addressOf(pageId);
  return url ? readOnce(remotePage(url)) : {};
}

async function completePage(page: InAppPageRecord, pageId: string): Promise<InAppPageRecord> {
  try {
    return readPage(await applyFilters('inapp-page-data-response', page, { pageId })) ?? page;
  } catch (error) {
    logError(`The page ${pageId} could not be completed`, error);
    return page;
  }
}

const completedPages = new Map<string, InAppPageRecord>();

/** The same page comes from another address in another language. */
const placeOf = (pageId: string) => (isHeldPage(pageId) ? pageId : addressOf(pageId));

/** A page as it was found last: what a screen can show, but not change, until it is found anew or where that fails. */
export const lastPage = (pageId: string): InAppPageRecord | undefined =>
  completedPages.get(placeOf(pageId) ?? '');

/**
 * Finds a page's description and has plug-ins and themes complete it. Each look-up gives a page of its own, which they
 * and the caller may change in place. Gives nothing when no source has the page. What came with an error is a page all
 * the same, as long as there is something on it.
 */
export async function inAppPageById(pageId: string): Promise<InAppPageRecord | undefined> {
  const place = placeOf(pageId);
  const { description, failure } = await findPage(pageId);
  const page = readPage(description);
  const completed = page && (await completePage(page, pageId));
  if (failure && !completed?.blocks?.length) {
    throw new Error(`The page ${pageId} could not be loaded: the backend answered with ${failure}`);
  }
  keepShopTemplates(completed);
  if (completed && !failure && place) completedPages.set(place, copyRecords(completed));
  return completed;
}

/** What the backend has sent before. It is to be shown, but not changed. */
export const knownPage = (pageId: string): InAppPageRecord | undefined =>
  isHeldPage(pageId) ? undefined : lastPage(pageId);

/** Asks for a page before the screen that will show it is there, unless the app holds it. */
export function askForPageAhead(pageId: string): void {
  const url = isHeldPage(pageId) ? undefined : addressOf(pageId);
  if (url) readAhead(remotePage(url));
}
