import { openShop } from '@plovista/shopify/testing/openShop';
import ids from '../../../shop.json';
import { setSettings } from '../settings';
import { activateQueries } from './activateQueries';
import { hideProducts } from './hideProducts';
import { getWeaveCode } from './weaveCode';

const shop = openShop();

beforeAll(activateQueries);

test('the shop tells what the theme shows of products, collections and orders', async () => {
  const handle = 'white-oxford-button-down-shirt';
  const { data: product } = await shop.client().productByHandle({ handle });
  expect(product).toMatchObject({
    data: {
      product: {
        custom_weave: { value: 'Oxford' },
        custom_product_variants: { value: expect.any(String) },
        global_meta_Mill_Name: { value: expect.any(String) },
        global_meta_custom_attributes: { value: expect.any(String) },
        custom_bespoke: null,
        collections: {
          edges: expect.arrayContaining([{ node: expect.objectContaining({ handle: 'all-shirts' }) }]),
        },
      },
    },
  });

  const collectionId = ids.catalogue.gentlemansCut;
  const { data: collection } = await shop.client().collection({ collectionId });
  expect(collection.data?.collection).toMatchObject({
    onlineStoreUrl: expect.stringContaining('the-gentlemans-cut'),
    items: { references: { nodes: [{ title: { value: 'Work' } }, { title: { value: 'Wedding' } }] } },
  });
  const { data: several } = await shop.client().collectionsWithProducts({
    collections: [{ id: collectionId, productsCount: 1 }],
  });
  expect(several).toMatchObject({
    data: {
      id_0: {
        banner_list_image: { reference: { image: { url: expect.any(String) } } },
        banner_list_description: { value: expect.any(String) },
      },
    },
  });

  const { data: order } = await shop.client().orderById({ orderId: shop.records.orders[0]?.id });
  expect(order.data?.node).toMatchObject({
    billingAddress: { provinceCode: expect.anything() },
    shippingAddress: { provinceCode: expect.anything() },
    lineItems: {
      edges: [{ node: { variant: { product: { custom_fields_metaseocolor: { value: 'White' } } } } }, {}],
    },
  });
});

test('lists leave out bespoke garments, the membership of the web shop, and what can’t be read', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  setSettings({ web_membership_id: 'web' });
  const list = () => ({
    products: {
      edges: [
        { node: { id: 'made', custom_bespoke: { value: 'true' }, seo_hidden: null } },
        { node: { id: 'announced', custom_bespoke: { value: 'true' }, seo_hidden: { value: '1' } } },
        { node: { id: 'web' } },
        { node: null },
        { node: { id: 'plain', custom_bespoke: { value: 'false' } } },
      ],
    },
  });
  const { data } = await hideProducts({
    status: 200,
    headers: {},
    data: { data: { ...list(), id_0: list() } },
  });
  const idsIn = (shown?: ReturnType<typeof list> | object | null) =>
    (shown as ReturnType<typeof list>).products.edges.map(({ node }) => node?.id);
  expect(idsIn(data.data)).toEqual(['announced', 'plain']);
  expect(idsIn(data.data?.id_0)).toEqual(['announced', 'web', 'plain']);
});

test('a weave without a code goes by that of poplin', () => {
  expect(
    ['Linen', '2X2 Left Hand Twill', '2x2 Left Hand Twill', 'toString', undefined].map(getWeaveCode),
  ).toEqual(['LI', 'HT', 'PO', 'PO', 'PO']);
});
