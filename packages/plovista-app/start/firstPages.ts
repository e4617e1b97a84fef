import { askForPageAhead } from '@plovista/core/pages/inAppPageById';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { showsHome } from '../navigation/homeCondition';

/**
 * Asks for the pages of the first screen while the configuration is still on its way. Where a plug-in then has another
 * page or address for them, that is asked for as usual.
 */
export async function askForFirstPages(): Promise<void> {
  await appStorageRestored;
  const pageIds = showsHome(appStorageApi().getState()) ? ['tabHome', 'home'] : ['Onboarding'];
  for (const pageId of pageIds) askForPageAhead(pageId);
}
