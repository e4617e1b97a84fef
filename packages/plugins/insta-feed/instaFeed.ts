import { dataStore } from '@plovista/core/registries/dataSources';
import type { ActionHandler, PluginRecord } from '@plovista/core/types';
import { InstaFeedDataSource } from './InstaFeedDataSource';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_INSTA_FEED_POST: { url: string };
  }
}

const openPost: ActionHandler = ({ url }, { handleAction }) =>
  handleAction({ action: 'OPEN_URL', params: { value: url } });

/** Pages may open posts, whether or not the configuration names the plug-in. */
export const instaFeedActions: Record<string, ActionHandler> = { OPEN_INSTA_FEED_POST: openPost };

/** Lets pages show what the shop has posted. */
export const instaFeed: PluginRecord = {
  id: 'insta-feed',
  name: 'Insta Feed',
  activate: () => dataStore.registerDataSourceClass('InstaFeedDataSource', InstaFeedDataSource),
};
