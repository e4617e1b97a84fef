import type { ActionRecord } from '@plovista/core/types';
import { halvornBlock, link, screen, shopBlock, space, subtitle } from '../../build';
import type { Page } from '../../page';

const garment = 'pageState.blockData.node';

const reviewed = (action: string): ActionRecord => ({
  action,
  params: { pageData: { productId: `{{${garment}.id}}`, product: `{{${garment}}}` } },
});

/** What is said of a shirt that many wear, and the ways to say more and to read it all. */
export const garmentReviews: Page = () => ({
  title: 'What others say',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: {
    source: 'shopify',
    attributes: {
      methodName: 'product',
      params: { productHandle: 'white-irish-linen-shirt' },
      mapping: { items: 'data.data' },
    },
  },
  blocks: [
    subtitle('{{blockItem.node.title}}', { paddingLeft: 16 }),
    link('Write a review', reviewed('OPEN_ADD_REVIEW'), { paddingLeft: 16 }),
    link('Read them all', reviewed('OPEN_REVIEWS_LIST'), { paddingLeft: 16 }),
    shopBlock('review-summery-wrapper'),
    { ...halvornBlock('review-filter', {}), clientId: 'review-filter' },
    space(24),
  ],
});
