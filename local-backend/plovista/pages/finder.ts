import type { BlockRecord } from '@plovista/core/types';
import { screen } from '../build';
import type { Page } from '../page';

/** These blocks stand in `packages/shopify/demo`. */
const demoBlock = (name: string): BlockRecord => ({ name: `demo/${name}`, isValid: true, attributes: {} });

/** The products of the collection that the page is opened for, to search, filter and sort. */
export const finder: Page = () => ({
  title: 'Find a piece',
  attributes: { ...screen, renderType: 'normal' },
  stickyHeader: { blocks: [demoBlock('search-box'), demoBlock('filter-bar')] },
  blocks: [demoBlock('product-grid')],
});
