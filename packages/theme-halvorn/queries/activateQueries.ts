import { addFilter } from '@plovista/core/hooks/bus';
import { leaves } from '@plovista/shopify/data/fields/common';
import { fieldsHelper } from '@plovista/shopify/data/fields/extraFields';
import type { FieldTree } from '@plovista/shopify/data/fields/fieldTree';
import type { Fragment } from '@plovista/shopify/data/fields/fragments';
import { bannerFragments, collectionFields } from './collectionFields';
import { hideProducts } from './hideProducts';
import { metafieldsOf, ownMetafields } from './metafields';
import { cartLineFields, productFields } from './productFields';

const addressFields = () =>
  leaves('address1', 'address2', 'firstName', 'lastName', 'city', 'country', 'zip', 'provinceCode');

/** What the theme asks the shop for besides the usual, and what it leaves out of lists. */
export function activateQueries(): void {
  fieldsHelper.addFieldsToProduct({ fields: productFields() });
  fieldsHelper.addFieldsToCollection({ fields: collectionFields() });
  addFilter('collection-fragments', 'theme-hvn', (fragments: Fragment[]) => [
    ...fragments,
    ...bannerFragments(),
  ]);
  addFilter('shopify-gql-order-product-extra-fields', 'response-data-order-product', (fields: FieldTree) => ({
    ...fields,
    ...metafieldsOf('custom_fields', 'metaseocolor'),
  }));
  fieldsHelper.addFieldsToCartLineItem({ fields: cartLineFields() });
  fieldsHelper.addFieldsToOrderProductLineItem({ fields: { ...ownMetafields('bespoke'), tags: true } });
  fieldsHelper.addFieldsToOrderItem({
    fields: {
      billingAddress: addressFields(),
      shippingAddress: { ...addressFields(), ...leaves('id', 'phone') },
    },
  });
  addFilter('shopify-response-data', 'response-data', hideProducts);
}
