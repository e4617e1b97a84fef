import { shop } from '@plovista/platform/shop';
import { demoBlock, link, openCollection, overline, panel, screen, title } from '../../build';
import type { Page } from '../../page';

const { catalogue } = shop;

const isSearched = '{{ Boolean(pageState.searchQuery) }}';
const isNotSearched = '{{ !pageState.searchQuery }}';

export const searchPage: Page = () => ({
  title: 'Search',
  attributes: { ...screen, renderType: 'normal' },
  stickyHeader: {
    blocks: [demoBlock('search-box'), demoBlock('filter-bar', { __display: isSearched })],
  },
  blocks: [
    demoBlock('product-grid', { __display: isSearched }),
    panel(
      { paddingTop: 28, __display: isNotSearched },
      overline('OR BEGIN HERE'),
      title('What others look for'),
      link('Ready to ship', openCollection(catalogue.inStock, 'Ready to ship')),
      link('Linen', openCollection(catalogue.linen, 'Linen')),
      link('On sale', openCollection(catalogue.sale, 'Sale')),
    ),
  ],
});
