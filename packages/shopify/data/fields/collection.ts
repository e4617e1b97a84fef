import { applyFilters } from '@plovista/core/hooks/bus';
import { leaves, resizedUrl } from './common';
import { type FieldTree, selectionText } from './fieldTree';
import type { Fragment } from './fragments';

export const collectionFieldTree = (): FieldTree => ({
  ...leaves('handle', 'id', 'title', 'description'),
  image: { url: resizedUrl({ maxWidth: 800 }), ...leaves('width', 'height') },
});

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-gql-collection-extra-fields': (fields: FieldTree) => FieldTree;
    'collection-fragments': (fragments: Fragment[]) => Fragment[];
  }
}

export const collectionFields = (): FieldTree =>
  applyFilters('shopify-gql-collection-extra-fields', collectionFieldTree());

/** The fragments that a read of several collections spreads into each of them. */
export function collectionFragments(): Fragment[] {
  const base: Fragment = {
    name: 'baseCollectionFragment',
    fragment: `fragment baseCollectionFragment on Collection { ${selectionText(collectionFieldTree())} }`,
  };
  return applyFilters('collection-fragments', [base]);
}

/** The filters that a list of products offers. */
export const filterFragment =
  'fragment FilterFragment on Filter { id label type values { count id input label } }';
