import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';

/** Shows on a product's page what others say of it, as a plug-in for reviews does for a real shop. */
export function registerDemoReviews(): void {
  const reviews = [
    { name: 'shopify/review-summery-wrapper', clientId: 'demo-reviews', attributes: {} },
    { name: 'shopify/shopify-review-list-preview', clientId: 'demo-newest-reviews', attributes: {} },
  ];
  addBlocksToPage('productDetail', reviews, { before: 'widget-description' });
}
