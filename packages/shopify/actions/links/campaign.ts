/*
 * Picks the campaign parameters out of a link's query and sends them to analytics as one event;
 * plug-ins can change the list of keys through a filter.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';

const campaignKeys = ['utm_source', 'utm_medium', 'utm_campaign', 'utm_id', 'utm_term', 'utm_content'];

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-deeplink-utm-keys': (keys: string[]) => string[];
  }
}

/** Reports which campaign a link belongs to. */
export function trackCampaignParams(url: string): void {
  try {
    const query = new URLSearchParams(/\?([^#]*)/.exec(url)?.[1]);
    const keys = applyFilters('plovista-deeplink-utm-keys', campaignKeys);
    // Absent and empty values drop out: `?utm_source=mail&utm_term=` reports `utm_source` alone.
    const found = keys.map((key) => [key, query.get(key)]).filter(([, value]) => value);
    analytics.trackSystemEvents('campaign_details', Object.fromEntries(found));
  } catch (error) {
    logError('Error extracting UTM parameters:', error);
  }
}
