import { shop } from '@plovista/platform/shop';
import { palette } from '../../../pictures/palette';
import { block, halvornBlock, link, row, screen, shopBlock } from '../../build';
import type { Page } from '../../page';

const opener = (label: string, name: string) =>
  link(
    label,
    { action: 'DEMO_SET_ON_PAGE', params: { name, value: true } },
    { fontSize: 14, underline: false, color: palette.paper },
  );

/** What the page's state holds once a shopper has gone back to the order that the list came in. */
const unsorted = JSON.stringify(['', 'relevance', 'reverse: true, sortKey: CREATED ']);

const isNarrowed = `Boolean(!${unsorted}.includes(pageState.sort || "") || Object.keys(pageState.filter || {}).length)`;

/** A promotion: banners of several collections, until the shopper filters or sorts. It is opened with its collection. */
export const gentlemansCut: Page = () => ({
  title: 'The Gentleman’s Cut',
  attributes: { ...screen, backgroundColor: '#FFFFFF', renderType: 'normal' },
  dataSource: {
    source: 'shopify',
    attributes: {
      methodName: 'collection',
      params: { collectionId: shop.catalogue.gentlemansCut },
      mapping: { items: 'data.data' },
    },
  },
  blocks: [
    row(
      { bgColor: palette.ink, justify: 'space-between' },
      opener('Category', 'showCategoryModal'),
      opener('Collections', 'showCollectionModal'),
    ),
    halvornBlock('collection-header', { subTitle: '', description: '' }),
    block('shopify-collection-header', {}),
    halvornBlock('custom-collection-page-header', {}),
    halvornBlock('collection-banner-header', {}),
    shopBlock('products-collection', { __display: `{{ ${isNarrowed} }}` }),
  ],
});
