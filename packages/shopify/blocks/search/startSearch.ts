import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { queryClient } from '@plovista/core/services/queryClient';
import type { ActionRecord } from '@plovista/core/types';

/**
 * Reports what the shopper searches for, and runs the action of the search field with it. Results on the same page that
 * could not be loaded are asked for again.
 */
export function startSearch(query: string, action?: ActionRecord, onAction?: OnAction): void {
  analytics.track('product_search', { query });
  emitEvent('product.search', query);
  void queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
  void onAction?.({ ...action, params: { ...action?.params, title: query, searchQuery: query } });
}
