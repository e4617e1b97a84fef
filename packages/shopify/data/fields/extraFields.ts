import { addFilter } from '@plovista/core/hooks/bus';
import type { FilterName } from '@plovista/core/hooks/points';
import { leaves, metafield, resizedUrl } from './common';
import { type FieldTree, subTree } from './fieldTree';

/**
 * Ready-made ways for themes and plug-ins to have more fields read. What they add stands in every query that is
 * built from then on.
 */

const namespace = 'offers-content-me';

/** What reads of products, collections, carts and orders select. */
type FieldFilter = Extract<FilterName, `shopify-gql-${string}-extra-fields`>;

const extend = (hook: FieldFilter, change: (tree: FieldTree) => FieldTree) =>
  addFilter(hook, namespace, change);

interface Metafield {
  namespace: string;
  key: string;
}

interface Size {
  width?: number;
  height?: number;
}

const aliasOf = ({ namespace, key }: Metafield) => `${namespace}_${key}`;

const mediaImage = (image: FieldTree): FieldTree => ({
  __on: { __typeName: 'MediaImage', ...leaves('id', 'alt'), image },
});

export function addMetafieldsToProduct(field: Metafield): void {
  extend('shopify-gql-product-extra-fields', (tree) => ({
    ...tree,
    [aliasOf(field)]: metafield(field.namespace, field.key),
  }));
}

/** With a `fragmentName`, the metafield also spreads that registered fragment. */
export function addMetafieldsToVariant({
  type,
  fragmentName,
  ...field
}: Metafield & { type?: string; fragmentName?: string }): void {
  const reference = mediaImage({ url: resizedUrl({ maxWidth: 50, maxHeight: 50 }), altText: true });

  extend('shopify-gql-product-extra-fields', (tree) => {
    const edges = subTree(tree, 'variants', 'edges');
    if (edges) {
      edges.node = {
        ...subTree(edges, 'node'),
        [aliasOf(field)]: {
          ...metafield(field.namespace, field.key),
          ...(type === 'MediaImage' && { reference }),
          ...(fragmentName && { __all_on: [fragmentName] }),
        },
      };
    }
    return tree;
  });
  if (fragmentName) {
    addFilter('shopify-gql-product-fragments', 'extra-fragments', (names: string[]) => [
      ...names,
      fragmentName,
    ]);
  }
}

export function addMetafieldsToProductDescription({
  type,
  size: { width, height } = { width: 100, height: 100 },
  ...field
}: Metafield & { type?: string; size?: Size }): void {
  const url = resizedUrl({ maxWidth: width || undefined, maxHeight: height || undefined });
  const references = {
    __args: { first: 250 },
    edges: { node: mediaImage({ ...leaves('height', 'width'), url, altText: true }) },
  };
  extend('shopify-gql-product-description-extra-fields', (tree) => ({
    ...tree,
    [aliasOf(field)]: {
      ...metafield(field.namespace, field.key),
      ...(type === 'MediaImage' && { references }),
    },
  }));
}

export const metafieldsHelper = {
  addMetafieldsToProduct,
  addMetafieldsToVariant,
  addMetafieldsToProductDescription,
};

interface Fields {
  fields?: FieldTree;
}

/** A given field replaces the one of its name with all that is below it. */
const layOver = (hook: FieldFilter, fields?: FieldTree) => extend(hook, (tree) => ({ ...tree, ...fields }));

export const addFieldsToProduct = ({ fields }: Fields): void =>
  layOver('shopify-gql-product-extra-fields', fields);

export const addFieldsToCollection = ({ fields }: Fields): void =>
  layOver('shopify-gql-collection-extra-fields', fields);

export const addFieldsToOrderItem = ({ fields }: Fields): void =>
  layOver('shopify-gql-order-item-extra-fields', fields);

export const addFieldsToOrderProductLineItem = ({ fields }: Fields): void =>
  layOver('shopify-gql-order-product-extra-fields', fields);

/** The line's `variant` and the variant's `product` keep the fields that the given ones don't name. */
export function addFieldsToCartLineItem({ fields = {} }: Fields): void {
  extend('shopify-gql-checkout-varient-extra-fields', (tree) => ({
    ...tree,
    ...fields,
    variant: {
      ...subTree(tree, 'variant'),
      ...subTree(fields, 'variant'),
      product: { ...subTree(tree, 'variant', 'product'), ...subTree(fields, 'variant', 'product') },
    },
  }));
}

export const fieldsHelper = {
  addFieldsToOrderProductLineItem,
  addFieldsToOrderItem,
  addFieldsToProduct,
  addFieldsToCollection,
  addFieldsToCartLineItem,
};
