import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord } from '@plovista/core/types';

/** Reports what the shopper searches for, and runs the action of the search field with it. */
export function startSearch(query: string, action?: ActionRecord, onAction?: OnAction): void {
  analytics.track('product_search', { query });
  emitEvent('product.search', query);
  void onAction?.({ ...action, params: { ...action?.params, title: query, searchQuery: query } });
}
