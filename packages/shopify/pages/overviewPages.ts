import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shopifySource } from '../data/requests/shopifySource';
import { fillScreen } from './fillScreen';

const collections = (attributes?: UnknownRecord) =>
  shopifySource('collections', 'data.data.collections.edges', { attributes });

const title = 'Home page - Collections list';

const home: InAppPageRecord = {
  title,
  blocks: [
    {
      name: 'plovista/card',
      clientId: 'collections',
      attributes: {
        dataSource: collections(),
        numColumns: '2',
        title: '{{blockItem.node.title }}',
        uri: '{{blockItem.node.image.url}}',
        plovistaAction: {
          action: 'OPEN_INAPP_PAGE',
          pageId: 'productList',
          params: { pageData: '{{blockItem}}' },
        },
      },
    },
  ],
};

const collectionList: InAppPageRecord = {
  title,
  blocks: [
    {
      name: 'plovista/grid-item',
      clientId: 'collections',
      attributes: {
        dataSource: collections({ params: '{{currentAction.params}}' }),
        hasPages: true,
        numColumns: '3',
        showText: true,
        title: '{{blockItem.node.title}}',
        text: '{{blockItem.node.title}}',
        uri: '{{blockItem.node.image.url}}',
        imageContainerStyle: { height: 350, width: 350 },
        plovistaAction: {
          action: 'OPEN_COLLECTION',
          OPEN_COLLECTION_ID: { id: '{{blockItem.node.id}}', label: '{{blockItem.node.title}}' },
          params: { title: '{{blockItem.node.title}}' },
        },
      },
    },
  ],
};

const tab = (label: string, pageId: string) => ({
  name: 'plovista/in-app-page',
  clientId: `tab-${pageId}`,
  attributes: { label, pageId },
});

const collectionTab: InAppPageRecord = {
  attributes: { renderType: 'normal', ...fillScreen() },
  blocks: [
    {
      name: 'plovista/tab-block',
      clientId: 'collection-tabs',
      attributes: {},
      // The last two are pages of the backend.
      innerBlocks: [tab('HVN', 'home'), tab('Ardence _', 'M0aBM4s6R1'), tab('Lumivo', 'j3EvFVVeTb')],
    },
  ],
};

/** What the shop sells, as a whole. */
export const overviewPages: Record<string, InAppPageRecord> = {
  CollectionList: collectionList,
  collectionTab,
};

/** Home pages for who has none. They are in no table, so nobody's own home page gives way to them. */
export const initialPages: Record<string, InAppPageRecord> = { home };
