import { applyFilters } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { facebook } from '@plovista/platform/facebook';
import { facebookAnalytics } from './facebookAnalytics';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'facebook-sdk': {
      /** What the shop reports its goods as, unless that is "product". */
      facebook_content_type?: string;
    };
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Whether the shopper lets themselves be tracked. */
    'apple-tracking-transparency': AsyncFilter<boolean>;
  }
}

async function askForTracking(): Promise<void> {
  try {
    const isAllowed = await applyFilters('apple-tracking-transparency', true);
    await facebook.setTracking(isAllowed);
    console.log(
      'Facebook SDK activated and ',
      isAllowed ? 'tracking ' : 'not tracking ',
      'deferred deeplinks events.',
    );
  } catch (error) {
    logError('Facebook SDK error', error);
  }
}

/** Starts Facebook's SDK and its events. It follows a shopper only once every plug-in had its say, consent above all. */
export const facebookSdk: PluginRecord<'facebook-sdk'> = {
  id: 'facebook-sdk',
  name: 'Facebook-sdk',
  async activate(entry) {
    await facebook.start();
    onEvent('all-plugins-activated', askForTracking);
    try {
      await facebookAnalytics.activate(entry);
    } catch (error) {
      logError('Facebook SDK error', error);
    }
  },
};
