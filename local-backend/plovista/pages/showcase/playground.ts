import { shop } from '@plovista/platform/shop';
import { block, screen } from '../../build';
import type { Page } from '../../page';

/** The products are those of the action that opens the page. */
export const openPlayground = {
  action: 'OPEN_INAPP_PAGE',
  pageId: 'blocks-playground',
  title: 'Product grid playground',
  params: { collectionId: shop.catalogue.allShirts },
};

export const playground: Page = () => ({
  title: 'Product grid playground',
  attributes: { ...screen, renderType: 'normal' },
  blocks: [block('sal-play', {})],
});
