import { halvornBlock, link, productData, screen, shopBlock, space, subtitle } from '../../build';
import type { Page } from '../../page';

/** A line whose action takes the garment of the page along. */
const garmentLink = (content: string, action: string) =>
  link(
    content,
    {
      action,
      params: { pageData: { productId: '{{blockItem.node.id}}', product: '{{blockItem.node}}' } },
    },
    { paddingLeft: 16, ___excludeParsing: [] },
  );

/** What is said of a shirt that many wear, and the ways to say more and to read it all. */
export const garmentReviews: Page = () => ({
  title: 'What others say',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: productData('white-irish-linen-shirt'),
  blocks: [
    subtitle('{{blockItem.node.title}}', { paddingLeft: 16 }),
    garmentLink('Write a review', 'OPEN_ADD_REVIEW'),
    garmentLink('Read them all', 'OPEN_REVIEWS_LIST'),
    shopBlock('review-summery-wrapper'),
    { ...halvornBlock('review-filter', {}), clientId: 'review-filter' },
    space(24),
  ],
});
