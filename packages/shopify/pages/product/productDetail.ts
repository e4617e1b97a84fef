import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { fillScreen } from '../fillScreen';
import { ToolBarIcons } from '../toolBarIcons';
import { savedItem } from './savedItem';

/** A place where plug-ins put blocks of their own. It draws nothing itself. */
const slot = (clientId: string): BlockRecord => ({ name: 'plovista/slot', clientId, attributes: {} });

/** The page of a product. Plug-ins find its parts by their clientId. */
export const productDetail: InAppPageRecord = {
  attributes: {
    loadingLayout: 'product',
    insideSafeAreaView: true,
    ...fillScreen(),
  },
  toolBarItems: [ToolBarIcons.SEARCH, ToolBarIcons.WISHLIST, ToolBarIcons.CART],
  metaDataSource: { savedItem },
  blocks: [
    {
      name: 'plovista/shopify-variation-listner',
      clientId: 'de9b066c-ae0d-4f7c-a3dd-123',
      attributes: {},
    },
    { name: 'plovista/shopify-product-image', clientId: 'product-image', attributes: {} },
    { name: 'plovista/shopify-product-data', clientId: 'product-data', attributes: {} },
    slot('slot-after-product-data'),
    slot('slot-before-product-counter'),
    {
      name: 'plovista/product-counter',
      clientId: 'product-counter',
      attributes: {
        counter: true,
        title: 'Quantity',
        __plovistaStylesClassName: 'customProductDetailCounterBlock',
      },
    },
    slot('slot-before-variation'),
    { name: 'plovista/shopify-product-variation', clientId: 'product-variation', attributes: {} },
    slot('slot-before-description'),
    { name: 'plovista/shopify-product-description', clientId: 'product-description', attributes: {} },
    {
      name: 'plovista/slot-block',
      clientId: 'slot-block-after-description',
      attributes: { key: 'product_extra_fields' },
    },
    slot('slot-after-description'),
    {
      name: 'plovista/shopify-related-product-scroller',
      clientId: 'widget-description',
      attributes: { __display: true, hideTitleBlock: false, title: 'You May Also Like' },
    },
  ],
  stickyFooter: {
    blocks: [
      {
        name: 'plovista/shopify-product-pbp-buttons',
        clientId: 'product-buttons',
        attributes: { fixedFooter: '1' },
      },
    ],
  },
};
