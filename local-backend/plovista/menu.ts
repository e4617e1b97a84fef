import type { ActionRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';

interface MenuEntry {
  title: string;
  /** "title" marks a heading. */
  type?: 'title';
  action?: ActionRecord;
  nodes?: MenuEntry[];
}

const { catalogue } = shop;

const collection = (title: string, collectionId: string): MenuEntry => ({
  title,
  action: { type: 'OPEN_COLLECTION', collectionId, params: { id: collectionId, title } },
});

const page = (title: string, pageId: string): MenuEntry => ({
  title,
  action: { type: 'OPEN_INAPP_PAGE', pageId, params: { title } },
});

/** The shop's navigation menu, with levels below its entries. */
export const menu: MenuEntry[] = [
  { title: 'Wardrobe', type: 'title' },
  {
    title: 'Shirts',
    nodes: [
      collection('All shirts', catalogue.allShirts),
      collection('Linen', catalogue.linen),
      collection('The Gentleman’s Cut', catalogue.gentlemansCut),
    ],
  },
  collection('Trousers', catalogue.trousers),
  collection('Polos', catalogue.polos),
  collection('Suits', catalogue.suits),
  collection('Sale', catalogue.sale),
  { title: 'The house', type: 'title' },
  page('The workroom', 'jacket'),
  page('The cloth room', 'cloth'),
  page('Visit us', 'visit'),
];
