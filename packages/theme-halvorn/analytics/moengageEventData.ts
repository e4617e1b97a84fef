import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import type { VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import omit from 'lodash/omit';
import { getProductWebUrl } from '../retailer/getProductWebUrl';
import { loadCollection } from './loadCollection';
import type { EventObject, ReportedProduct, TrackedEvent } from './trackedEvent';

/** What follows the shop's domain. */
const webPath = (url?: string | null) => url?.split('.com').at(-1);

const productUrl = ({ onlineStoreUrl, handle = '' }: ReportedProduct) =>
  onlineStoreUrl || webPath(getProductWebUrl(handle));

const collectionsOf = ({ collections }: ReportedProduct) =>
  collections?.edges.map(({ node }) => node.title).join(', ');

const titleOf = (variant?: VariantRecord) => (variant?.title === 'Default Title' ? '' : variant?.title);

const imageOf = ({ image }: Pick<VariantRecord, 'image'> = {}) =>
  image?.url ?? image?.src ?? image?.thumbnail;

type Rule = (params: UnknownRecord, event: EventObject) => UnknownRecord | Promise<UnknownRecord>;

const rules: Record<string, Rule> = {
  'Product Viewed'(params, { product = {} }) {
    const variant = product.variants?.edges[0]?.node;
    return {
      ...omit(params, 'productType'),
      'Variant Title': titleOf(variant),
      'Variant ID': variant?.id.replace('gid://shopify/ProductVariant/', ''),
      'Product URL': productUrl(product),
      'Product image URL': imageOf(variant),
      'Product Type': product.productType,
      Currency: variant?.price?.currencyCode,
      'Product Collection': collectionsOf(product),
    };
  },
  'Add To Cart'(params, { product = {} }) {
    const variant = product.variants?.edges[0]?.node;
    return {
      ...omit(params, 'Image URL'),
      'Product Type': product.productType,
      'Variation Title': titleOf(variant),
      'Product URL': productUrl(product),
      'Product image URL': imageOf(variant),
      'Product Collection': collectionsOf(product),
    };
  },
  'Checkout Started'(params, { cart }) {
    const lines = cart?.lineItems?.edges.map(({ node }) => node) ?? [];
    const { firstName, lastName } = getUser() ?? {};
    return {
      ...omit(params, 'Variation ID', 'Vendor name'),
      'Customer first name': firstName,
      'Customer last name': lastName,
      'Product Type': lines.map(({ variant }) => variant.product.productType),
      'Product URL': lines.map(({ variant: { product } }) =>
        webPath(product.onlineStoreUrl || getProductWebUrl(product.handle)),
      ),
      'Product image URL': lines.map(({ variant }) => imageOf(variant)),
      Quantity: lines.map(({ quantity }) => quantity),
      'Variant ID': lines.map(({ variant }) => shopifyIdHelper(variant.id, true)),
      'Checkout URL': cart?.webUrl,
    };
  },
  async 'Category Viewed'(params, { collectionId }) {
    const collection = await loadCollection(collectionId);
    return {
      ...params,
      'Category URL': webPath(collection?.onlineStoreUrl),
      'Category Description': collection?.description,
    };
  },
  'Removed from Cart': (params, { product }) => ({
    ...omit(params, 'Product Title'),
    'Product Title': product?.title,
  }),
};

/** What MoEngage is told, for a plug-in that reports to it. */
export async function moengageEventData({ eventName, params, eventObject = {} }: TrackedEvent) {
  const rule = Object.hasOwn(rules, eventName) ? rules[eventName] : undefined;
  return { eventName, params: rule ? await rule(params, eventObject) : params };
}
