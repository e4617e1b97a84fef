/*
 * Sets up the developer tools under two separate switches. The build's setting decides at
 * activation about the log mode and about moving a login, while the stored flag decides whether
 * pages get the tool. The developer page and its common actions are registered in either case.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { activateDeveloperMode, deActivateDeveloperMode } from '@plovista/core/log/developerLog';
import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { PluginRecord } from '@plovista/core/types';
import { DeveloperToolHelper } from './DeveloperToolHelper';
import { developerActions, transferActions } from './developerActions';
import { developerPage } from './developerPage';
import { IsCartApi } from './IsCartApi';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-developer-mode': {
      /** For the app's makers alone: it also lets them carry a login to another phone. */
      activate_developer_logs?: Flag;
    };
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'is-plovista-developer-mode-active': (isActive: unknown) => unknown;
  }
}

const id = 'plovista-developer-mode';

/**
 * The name must match a key of the plug-in's blocks, or the tool would have no component.
 */
const tool = {
  name: 'plovista/developer-tool-helper',
  clientId: 'plovista-developer-tool-helper',
  attributes: { title: 'Developer Tools' },
};

const isModeOn = () => appStorageApi().getState().plovista_developer_mode;

/** Tools for the app's makers: a page of them, and on every page, while the mode is on, a look at its state. */
export const developerMode: PluginRecord<typeof id> = {
  id,
  name: 'Plovista-developer-mode',
  blocks: {
    'plovista/developer-tool-helper': () => DeveloperToolHelper,
    'plovista/developer-tool-is-cart-api': () => IsCartApi,
  },
  activate(entry) {
    // Number takes '1' and 1 alike, and makes NaN of a missing setting, which counts as no.
    const isForMakers = Number(entry?.settings?.activate_developer_logs) === 1;
    if (isForMakers) activateDeveloperMode();
    else deActivateDeveloperMode();
    // Spreading false adds nothing. The page below gets the same answer, so it offers a transfer
    // only where the actions for it exist.
    actions.registerActions({ ...developerActions, ...(isForMakers && transferActions) });
    pages.registerPage('plovistaDeveloperPage', developerPage(isForMakers));
    // Given as a function, so the flag is read at each question, unlike the check below, which
    // holds until the next activation.
    addFilter('is-plovista-developer-mode-active', id, isModeOn);
    if (isModeOn() !== true) return;
    addFilter('inapp-page-data-response', id, (page) => insertBlocks(page, [tool], { area: 'stickyFooter' }));
  },
};
