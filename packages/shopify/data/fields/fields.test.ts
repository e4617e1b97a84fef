import { addFilter } from '@plovista/core/hooks/bus';
import { validateDocument } from '../../testing/validateDocument';
import { type Operation, query } from '../client/operation';
import { cartFieldTree } from './cart';
import { checkoutFieldText } from './checkout';
import { collectionFields, collectionFragments, filterFragment } from './collection';
import { leaves, metafield } from './common';
import { fieldsHelper, metafieldsHelper } from './extraFields';
import { type FieldTree, variable } from './fieldTree';
import { FragmentRegistry, getFragmentsFor } from './fragments';
import { getMetaObjectQuery, registerMetaObjectQuery } from './metaObjects';
import { orderFields, orderSummaryFields } from './order';
import { getSingProductFragment, productDescriptionFields, productFields, productFragment } from './product';
import { convertResponse, convertToNodes, handlesToQuery } from './productLists';

const text = (fields: FieldTree, options?: Partial<Operation>) => query({ fields, ...options }).query;

const byId = (type: string, fields: FieldTree): FieldTree => ({
  node: { __args: { id: variable('ID!', '1') }, __on: { __typeName: type, ...fields } },
});

/** Every selection as a query is built from it. */
const documents = (): Record<string, string> => ({
  product: text({ product: { __args: { id: variable('ID', '1') }, ...productFields() } }),
  description: text({ product: productDescriptionFields() }),
  collection: text({ collection: collectionFields() }),
  cart: text({ cart: { __args: { id: variable('ID!', '1') }, ...cartFieldTree } }),
  order: text(byId('Order', orderFields())),
  orderSummary: text(byId('Order', orderSummaryFields)),
  byHandles: text(handlesToQuery(['a', 'b']), { fragments: [productFragment('productFields')] }),
  collections: text(
    {
      collection: {
        __all_on: collectionFragments().map(({ name }) => name),
        products: {
          __args: { first: 4 },
          nodes: { __all_on: ['productAllFieldsFragment'] },
          filters: { __all_on: ['FilterFragment'] },
        },
      },
    },
    {
      fragments: [
        getSingProductFragment(),
        filterFragment,
        ...collectionFragments().map(({ fragment }) => fragment),
      ],
    },
  ),
});

const problems = () =>
  Object.entries(documents()).flatMap(([name, document]) =>
    validateDocument(document).map((problem) => `${name}: ${problem}`),
  );

it('selects only what the API has, before and after plug-ins add their fields', () => {
  expect(problems()).toEqual([]);
  expect(documents().product).not.toContain('product_details_product_note');

  const { addMetafieldsToProduct, addMetafieldsToVariant, addMetafieldsToProductDescription } =
    metafieldsHelper;
  FragmentRegistry.registerFragment(
    'swatch',
    'fragment swatch on Metafield { reference { ...picture } } fragment picture on MediaImage { alt }',
  );
  addMetafieldsToProduct({ namespace: 'product_details', key: 'product_note' });
  addMetafieldsToVariant({ namespace: 'custom', key: 'colour', type: 'MediaImage', fragmentName: 'swatch' });
  addMetafieldsToVariant({ namespace: 'custom', key: 'fit', fragmentName: 'not_registered' });
  addMetafieldsToProductDescription({ namespace: 'custom', key: 'pictures', type: 'MediaImage' });
  addMetafieldsToProductDescription({
    namespace: 'custom',
    key: 'wide',
    type: 'MediaImage',
    size: { width: 900 },
  });
  fieldsHelper.addFieldsToCollection({ fields: { onlineStoreUrl: true, image: { url: true } } });
  fieldsHelper.addFieldsToOrderProductLineItem({ fields: { bespoke: metafield('custom', 'bespoke') } });
  fieldsHelper.addFieldsToOrderItem({ fields: { billingAddress: leaves('zip', 'provinceCode') } });

  expect(problems()).toEqual([]);
  const { product, byHandles, description, collection, order } = documents();
  for (const document of [product, byHandles]) {
    expect(document).toContain('product_details_product_note: metafield');
    expect(document?.match(/fragment (swatch|picture) on/g)).toHaveLength(2);
  }
  expect(description).toContain('transform: {maxWidth: 100, maxHeight: 100}');
  expect(description).toContain('transform: {maxWidth: 900}');
  expect(collection).not.toContain('height');
  expect(order).toContain('billingAddress { zip provinceCode }');
  expect(order?.match(/bespoke: metafield/g)).toHaveLength(2);
  expect(getFragmentsFor('product')).toMatch(/^ fragment swatch/);
});

it('keeps a cart line’s own variant fields beside added ones', () => {
  fieldsHelper.addFieldsToCartLineItem({
    fields: { variant: { barcode: true, product: { options: true } } },
  });
  fieldsHelper.addFieldsToCartLineItem({ fields: { sellingPlan: true } });
  const fields = checkoutFieldText();
  expect(fields).toMatch(/variant { id sku .* product { title .* options } barcode }/);
  expect(fields).toContain('sellingPlan');
});

it('asks for images in the size that the shop’s plug-in chooses', () => {
  expect(documents().product).toContain('url (transform: {maxHeight: 511})');
  addFilter('plovista-image-sizes', 'test', (size, { type }) =>
    type === 'collection-page-product' ? { width: 320 } : size,
  );
  expect(documents().product).toContain('url (transform: {maxWidth: 320})');
});

it('leaves out what has no value and what is no name', () => {
  const { query: document, variables } = query({
    fields: {
      products: {
        __args: { first: 1, after: variable('String', undefined), query: undefined, reverse: null },
        nodes: { id: true, title: undefined, 'id } } #': true, handle: false },
      },
      search: { __args: { query: variable('String!', 'a'), first: variable('Int', 2) }, totalCount: true },
      product: { __args: { handle: variable('String', 'b') }, id: true },
      other: { __aliasFor: 'product', __args: { handle: variable('String', 'c') }, id: true },
    },
  });
  expect(validateDocument(document, variables)).toEqual([]);
  expect(document).toContain('products (first: 1) { nodes { id } }');
  expect(variables).toEqual({ query: 'a', first: 2, handle: 'b', handle_1: 'c' });
});

describe('metaobjects', () => {
  it('carry the fragments that their selection spreads, whatever name those were registered under', () => {
    const fragment = 'fragment image on Image { width } fragment media on MediaImage { image { ...image } }';
    registerMetaObjectQuery('look', 'id', []);
    registerMetaObjectQuery('look', 'id media: field(key: "media") { reference { ...media } }', [
      { name: 'pictures', fragment },
      { name: 'pictures', fragment: 'fragment unused on Product { id }' },
    ]);
    const document = getMetaObjectQuery({ type: 'look' });
    expect(validateDocument(document, { type: 'look', perPage: 10 })).toEqual([]);
    expect(document).toContain('...media');
    expect(getMetaObjectQuery({ type: 'look', itemQuery: 'handle' })).not.toContain('fragment');
  });

  it('cannot be read before someone has said what to read of them', () => {
    expect(() => getMetaObjectQuery({ type: 'none' })).toThrow(
      'MetaObject query not found for type: none or itemQuery not provided',
    );
  });
});

it('turns reads by handle and by id into product lists', () => {
  const byHandle = convertResponse({
    data: { data: { product_0: { id: 1 }, product_1: null, product_2: { id: 3 } } },
  });
  expect(byHandle.data.data?.products).toEqual({ edges: [{ node: { id: 1 } }, { node: { id: 3 } }] });

  const nodes = [{ id: 1 }, null, {}, { node: { id: 3 } }];
  const byIds = convertToNodes({ data: { data: { nodes } }, status: 200 });
  expect(byIds.data.data).toEqual({
    nodes,
    products: {
      edges: [{ node: { id: 1 } }, { node: { id: 3 } }],
      pageInfo: { hasNextPage: false, hasPreviousPage: false },
    },
  });
  expect(() => convertToNodes({ data: { errors: [{ message: 'Invalid id' }] } })).toThrow('Invalid id');
});
