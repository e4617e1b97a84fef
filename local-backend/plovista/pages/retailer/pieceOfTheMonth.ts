import { palette } from '../../../pictures/palette';
import {
  banner,
  button,
  halvornBlock,
  overline,
  panel,
  paragraph,
  productData,
  screen,
  space,
  title,
} from '../../build';
import type { Page } from '../../page';
import { tabsBelow } from './tabs';

/** One product at length, under the header that the pages of products have. */
export const pieceOfTheMonth: Page = ({ picture }) => ({
  title: 'The piece of the month',
  attributes: { ...screen, backgroundColor: '#FFFFFF', headerShown: false },
  dataSource: { ...productData('navy-hopsack-blazer'), repeatable: 'Yes', repeatItem: 'DataSource' },
  stickyHeader: {
    blocks: [
      halvornBlock('sticky-header', {
        isPDP: true,
        wishListCount: '{{appStorageState.saved_items_count}}',
        cartCount: '{{appStorageState.checkout.lineItems.edges.length}}',
      }),
    ],
  },
  stickyFooter: tabsBelow,
  blocks: [
    banner(
      picture('jacket', { weave: 'hopsack', tone: 'navy', ground: 'mist', width: 1000, height: 1100 }),
      'The blazer',
    ),
    panel(
      { paddingTop: 26, paddingBottom: 8 },
      overline('THE PIECE OF THE MONTH', { color: palette.clay }),
      title('{{blockItem.node.title}}'),
      paragraph('{{blockItem.node.description}}'),
    ),
    button(
      'See sizes and price',
      { action: 'OPEN_PRODUCT', productId: '{{blockItem.node.id}}' },
      {
        // The product's id is a template.
        ___excludeParsing: [],
      },
    ),
    space(24),
  ],
});
