import { demoBlock, screen } from '../../build';
import type { Page } from '../../page';
import { missing } from './missing';

/** A collection, or what a search has found. */
export const productList: Page = () => ({
  title: 'Products',
  attributes: { ...screen, renderType: 'normal' },
  stickyHeader: {
    blocks: [
      demoBlock('search-box', { __display: '{{ Boolean(currentAction.params.showSearch) }}' }),
      demoBlock('filter-bar'),
    ],
  },
  blocks: [demoBlock('product-grid')],
  pageVariants: {
    // The app shows it for a collection that the shop does not know.
    error: {
      attributes: screen,
      blocks: missing(
        'This rail is empty',
        'The collection has been taken down. There is plenty on the others.',
      ),
    },
  },
});
