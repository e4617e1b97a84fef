import { dataStore } from '@plovista/core/registries/dataSources';
import type { ActionTable, PluginRecord } from '@plovista/core/types';
import { InstaFeedDataSource } from './InstaFeedDataSource';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_INSTA_FEED_POST: { url: string };
  }
}

/** Pages may open posts, whether or not the configuration names the plug-in. */
export const instaFeedActions: ActionTable = {
  OPEN_INSTA_FEED_POST: ({ url }, { handleAction }) =>
    handleAction({ action: 'OPEN_URL', params: { value: url } }),
};

/** Lets pages show what the shop has posted. */
export const instaFeed: PluginRecord = {
  id: 'insta-feed',
  name: 'Insta Feed',
  activate: () => dataStore.registerDataSourceClass('InstaFeedDataSource', InstaFeedDataSource),
};
