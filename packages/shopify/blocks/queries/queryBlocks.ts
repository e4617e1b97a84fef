import type { BlockTable } from '@plovista/core/types';
import { MetaObjectItem } from './MetaObjectItem';
import { MetaObjectList } from './MetaObjectList';
import { PageMetaGraphqlQuery } from './PageMetaGraphqlQuery';
import { ShopifyGraphqlQuery } from './ShopifyGraphqlQuery';

/** Blocks with which a page asks the shop for more than the app does by itself. */
export const queryBlocks: BlockTable = {
  'plovista/shopify-graphql-query': () => ShopifyGraphqlQuery,
  'shopify/meta-object-item': () => MetaObjectItem,
  'shopify/meta-object-list': () => MetaObjectList,
  'shopify/page-meta-graphql-query': () => PageMetaGraphqlQuery,
};
