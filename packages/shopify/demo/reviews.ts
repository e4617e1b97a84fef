import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';

const reviews: BlockRecord[] = [
  { name: 'shopify/review-summery-wrapper', clientId: 'demo-reviews', attributes: {} },
  { name: 'shopify/shopify-review-list-preview', clientId: 'demo-newest-reviews', attributes: {} },
];

/** Shows on a product's page what others say of it, as a plug-in for reviews does for a real shop. */
export function registerDemoReviews(): void {
  addFilter(
    'inapp-page-data-response',
    'demo-reviews',
    (page: InAppPageRecord, { pageId }: { pageId: string }) => {
      if (pageId !== 'productDetail') return page;
      const blocks = page.blocks?.flatMap((block) =>
        block.clientId === 'widget-description' ? [...reviews, block] : [block],
      );
      return { ...page, blocks };
    },
  );
}
