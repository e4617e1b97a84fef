/*
 * Activates both metafield plug-ins with good and bad settings, then asks the test shop for one
 * product. Their fields end up in the same product query, so the answer shows that the good ones
 * arrive and that the bad ones have not spoilt it.
 */
import { openShop } from '@plovista/shopify/testing/openShop';
import { metaFieldsV2 } from '../meta-fields-v2/metaFieldsV2';
import { metaFields } from './metaFields';

const shop = openShop();

test('products bring what the settings name, whatever else stands there', async () => {
  // Keeps the expected errors out of the output and counts them.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const activate = (product_fields?: string) =>
    metaFields.activate({ id: 'meta-fields', settings: { product_fields } });
  // An absent setting is no error and logs nothing.
  activate();
  expect(logged).not.toHaveBeenCalled();
  activate('{"createdAt":');
  activate('{"madeIn":{"__aliasFor":"vendor"},"createdAt":true}');
  metaFieldsV2.activate({
    id: 'meta-fields-v2',
    settings: {
      PRODUCT: [
        { namespace: 'custom', key: 'weave' },
        { namespace: 'custom', key: 'wash-care' },
        null,
        { namespace: 'custom', key: 'variant_color_products' },
      ],
    },
  });
  // One for the JSON that breaks off, one for "custom_wash-care", whose hyphen no field name may
  // have, and one for the null entry.
  expect(logged).toHaveBeenCalledTimes(3);
  const { data } = await shop.client().productByHandle({ handle: 'white-oxford-button-down-shirt' });
  // Null, unlike a missing key, shows that the field was asked for and the product has no such
  // metafield.
  expect(data).toMatchObject({
    data: {
      product: {
        createdAt: expect.any(String),
        custom_weave: { value: 'Oxford' },
        custom_variant_color_products: null,
        tags: expect.arrayContaining(['Work']),
      },
    },
  });
});
