import { Platform } from 'react-native';
import { appSettings } from '../appSettings';
import { buildQuery, getInAppPageBaseUrl } from '../config/project';
import { applyFilters } from '../hooks/bus';
import { logError } from '../log/developerLog';
import { getExtensionAsBoolean } from '../plugins/extensionSettings';
import { pages } from '../registries/pages';
import { appStorageApi } from '../state/appStorage';
import type { InAppPageRecord } from '../types';
import { reusableBlockStoreApi } from './reusableBlockStore';
import { templateStoreApi } from './templateStore';

/** A page that the app holds: a template, else a set of reusable blocks, else a registered page. */
function localPage(pageId: string): InAppPageRecord | undefined {
  const templates = getExtensionAsBoolean('app-settings', 'disable_dashboard_templates')
    ? {}
    : templateStoreApi().getState().templatePages;
  const { reusableBlocks } = reusableBlockStoreApi().getState();
  const holder = [templates, reusableBlocks, pages.getAllPages()].find((held) => Object.hasOwn(held, pageId));
  return holder?.[pageId];
}

/** The body counts as the page whatever the status of the answer. */
async function requestPage(pageId: string): Promise<InAppPageRecord | undefined> {
  // As segments of a path, these lead out of the pages' address, encoded or not.
  if (pageId === '.' || pageId === '..') return undefined;
  const language = appStorageApi().getState().language || appSettings.getOption('defaultLanguage', '');
  const query = buildQuery(Platform.OS, { language: String(language) });
  const url = `${getInAppPageBaseUrl()}/${encodeURIComponent(pageId)}?${query}`;
  const answer = await fetch(applyFilters('inapp-page-url', url, { pageId }));
  const body: unknown = await answer.json();
  return typeof body === 'object' && body !== null ? (body as InAppPageRecord) : undefined;
}

/**
 * Finds a page's description and has plug-ins and themes complete it. They change a page that the app holds in
 * place, so they look for what they have added before. Gives nothing when no source has the page.
 */
export async function inAppPageById(pageId: string): Promise<InAppPageRecord | undefined> {
  const held = localPage(pageId);
  const fromRemote = applyFilters('inapp-page-should-load-from-remote', false, { pageId });
  const page = held && !fromRemote ? held : await requestPage(pageId);
  if (!page) return undefined;
  try {
    return await applyFilters('inapp-page-data-response', page, { pageId });
  } catch (error) {
    logError(`The page ${pageId} could not be completed`, error);
    return page;
  }
}
