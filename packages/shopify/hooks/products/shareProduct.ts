import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { UnknownRecord } from '@plovista/core/types';

interface Shared {
  title?: string;
  /** What it is reported as, if that is not its title. */
  productName?: string;
  url?: string | null;
  /** Goes with the report. */
  context?: UnknownRecord;
}

declare module '@plovista/core/hooks/points' {
  interface Events {
    shareProduct: (product: { product_name?: string }, context?: UnknownRecord) => void;
  }
}

/** Hands a product's address to the phone's share sheet, and tells who listens. */
export async function shareProduct(onAction: OnAction | undefined, shared: Shared): Promise<void> {
  const { title, productName = title, url, context } = shared;
  const params = { product_name: productName };
  emitEvent('shareProduct', params, context);
  analytics.track('shareProduct', params, context);
  await onAction?.({ action: 'SHARE_ITEM', params: { message: title, url } });
}
