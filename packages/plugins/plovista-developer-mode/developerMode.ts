import { addFilter } from '@plovista/core/hooks/bus';
import { activateDeveloperMode, deActivateDeveloperMode } from '@plovista/core/log/developerLog';
import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { DeveloperToolHelper } from './DeveloperToolHelper';
import { developerActions, modeKey } from './developerActions';
import { developerPage } from './developerPage';
import { IsCartApi } from './IsCartApi';

const id = 'plovista-developer-mode';

const tool = {
  name: 'plovista/developer-tool-helper',
  clientId: 'plovista-developer-tool-helper',
  attributes: { title: 'Developer Tools' },
};

function addTool(page: InAppPageRecord): InAppPageRecord {
  const blocks = page?.stickyFooter?.blocks ?? [];
  if (!page || blocks.some(({ clientId }) => clientId === tool.clientId)) return page;
  return { ...page, stickyFooter: { ...page.stickyFooter, blocks: [...blocks, tool] } };
}

const isModeOn = () => appStorageApi().getState()[modeKey];

/** Tools for the app's makers: a page of them, and on every page, while the mode is on, a look at its state. */
export const developerMode: PluginRecord = {
  id,
  name: 'Plovista-developer-mode',
  blocks: [
    { name: tool.name, View: DeveloperToolHelper },
    { name: 'plovista/developer-tool-is-cart-api', View: IsCartApi },
  ],
  activate(entry) {
    if (Number(entry?.settings?.activate_developer_logs) === 1) activateDeveloperMode();
    else deActivateDeveloperMode();
    actions.registerActions(developerActions);
    pages.registerPage('plovistaDeveloperPage', developerPage);
    addFilter('is-plovista-developer-mode-active', id, isModeOn);
    if (isModeOn() === true) addFilter('inapp-page-data-response', id, addTool);
  },
};
