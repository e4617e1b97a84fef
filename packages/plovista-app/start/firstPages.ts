import { onEvent } from '@plovista/core/hooks/events';
import { askForPageAhead, inAppPageById } from '@plovista/core/pages/inAppPageById';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { createValue } from '@plovista/core/state/createValue';
import { within } from '@plovista/platform/within';
import { showsHome } from '../navigation/homeCondition';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The pages that the home screen has opened with. */
    firstPages?: string[];
  }
}

/** The tabs of the home screen and its first page, until the screen has told of others. */
const usual = ['tabHome', 'home'];

/** Call it with the pages that the home screen has opened with, so that the next start asks for those at once. */
export function rememberFirstPages(pageIds: string[]): void {
  const { firstPages } = appStorageApi().getState();
  if (String(firstPages) !== String(pageIds)) appStorageApi().setState({ firstPages: pageIds });
}

function firstPageIds(): string[] {
  const state = appStorageApi().getState();
  if (!showsHome(state)) return ['Onboarding'];
  return Array.isArray(state.firstPages) ? state.firstPages.map(String) : usual;
}

/**
 * Asks for the pages of the first screen while the configuration is still on its way. Where a plug-in then has another
 * page or address for them, that is asked for as usual.
 */
export async function askForFirstPages(): Promise<void> {
  await appStorageRestored;
  for (const pageId of firstPageIds()) askForPageAhead(pageId);
}

/** Whether the first screen can open: its pages have come, or take so long that it is to show that it loads them. */
export const isFirstScreenDue = createValue(false);

/** For so many milliseconds the splash stays, once all else is ready. */
const patience = 100;

/** A screen whose pages have come is drawn once and whole. */
export function registerFirstPages(): void {
  onEvent('app-load', async () => {
    if (isFirstScreenDue.get() || !appPluginStoreApi().getState().allPluginsActivated) return;
    await within(patience, Promise.allSettled(firstPageIds().map(inAppPageById)));
    isFirstScreenDue.set(true);
  });
}
