import { analytics } from '@plovista/core/analytics/analytics';
import { toInteger } from '@plovista/core/appSettings/readers';
import { onEventByName } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { storeReview } from '@plovista/platform/storeReview';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'in-app-review': {
      ask_for_review?: boolean;
      /** The event that it waits for. */
      trigger_when?: string;
      /** Milliseconds. */
      trigger_delay?: string;
      max_try?: string;
    };
  }
}

const triesKey = 'plovista_reviews_try';

async function request(): Promise<void> {
  try {
    const isAsked = await storeReview.request();
    analytics.track(isAsked === true ? 'in_app_review_success' : 'in_app_review_fail');
  } catch (error) {
    logError('The request for a review failed', error);
  }
}

/** Asks for a review of the app, at most so many times on this phone. */
export async function askForReview(maxTry: unknown): Promise<void> {
  const currentTry = toInteger(await storage.get(triesKey)) || 0;
  if (!(currentTry < Number(maxTry))) return;
  analytics.track('in_app_review_try', { currentTry, max_try: maxTry });
  if (!(await storeReview.isAvailable())) return;
  void request();
  await storage.set(triesKey, String(currentTry + 1));
}

/** Asks for a review some moments after something good has happened, an order by default. */
export const inAppReview: PluginRecord<'in-app-review'> = {
  id: 'in-app-review',
  name: 'In-app-review',
  activate(entry) {
    const { ask_for_review, trigger_when, trigger_delay, max_try } = entry?.settings ?? {};
    if (!ask_for_review || !trigger_when) return;
    onEventByName(String(trigger_when), () => {
      const ask = () =>
        void askForReview(max_try).catch((error) => logError('No review could be asked for', error));
      setTimeout(ask, toInteger(trigger_delay) || 0);
    });
  },
};
