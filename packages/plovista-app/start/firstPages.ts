import { askForPageAhead } from '@plovista/core/pages/inAppPageById';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { showsHome } from '../navigation/homeCondition';

/** The tabs of the home screen and its first page, until the screen has told of others. */
const usual = ['tabHome', 'home'];

/** Call it with the pages that the home screen has opened with, so that the next start asks for those at once. */
export function rememberFirstPages(pageIds: string[]): void {
  const { firstPages } = appStorageApi().getState();
  if (String(firstPages) !== String(pageIds)) appStorageApi().setState({ firstPages: pageIds });
}

function homePages(): string[] {
  const { firstPages } = appStorageApi().getState();
  return Array.isArray(firstPages) ? firstPages.map(String) : usual;
}

/**
 * Asks for the pages of the first screen while the configuration is still on its way. Where a plug-in then has another
 * page or address for them, that is asked for as usual.
 */
export async function askForFirstPages(): Promise<void> {
  await appStorageRestored;
  const pageIds = showsHome(appStorageApi().getState()) ? homePages() : ['Onboarding'];
  for (const pageId of pageIds) askForPageAhead(pageId);
}
