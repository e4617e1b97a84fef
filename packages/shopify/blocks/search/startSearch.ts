import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { queryClient } from '@plovista/core/services/queryClient';
import type { ActionRecord } from '@plovista/core/types';

/**
 * Reports what the shopper searches for, and runs the action of the search field with it. Whatever could not be loaded on
 * the open screens is asked for again: the results of the same search may be among it.
 */
export function startSearch(query: string, action?: ActionRecord, onAction?: OnAction): void {
  analytics.track('product_search', { query });
  emitEvent('product.search', query);
  void queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
  void onAction?.({ ...action, params: { ...action?.params, title: query, searchQuery: query } });
}
