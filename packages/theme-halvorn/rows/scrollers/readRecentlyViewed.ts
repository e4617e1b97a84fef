import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { storage } from '@plovista/platform/storage';

/** The ids of the products that the shopper has looked at, the newest first. */
export async function readRecentlyViewed(): Promise<string[]> {
  try {
    const text = await storage.get('recently-viewed-v2');
    const items = valueAt(text ? JSON.parse(text) : undefined, 'state.items');
    return Array.isArray(items) ? items.filter((id) => typeof id === 'string') : [];
  } catch (error) {
    logError('error', error);
    return [];
  }
}
