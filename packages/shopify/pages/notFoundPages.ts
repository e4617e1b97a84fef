import type { InAppPageRecord } from '@plovista/core/types';

const notFound = (title: string, description: string): InAppPageRecord => ({
  blocks: [
    {
      name: 'shopify/page-not-found',
      attributes: { type: 'not-found', title, description, buttonText: 'Go Back' },
    },
  ],
});

/** What shows in place of something that the shop does not have. */
export const notFoundPages: Record<string, InAppPageRecord> = {
  PageNotFound: notFound('Page Not Found', 'The page you are looking for does not exist.'),
  ProductNotFound: notFound('Product Not Found', 'The Product you are looking for does not exist.'),
  CollectionNotFound: notFound('Collection Not Found', 'The collection you are looking for does not exist.'),
};
