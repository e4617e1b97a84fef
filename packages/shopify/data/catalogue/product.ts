/*
 * Reads single products, their descriptions and sets of variants from the shop. Each method builds
 * its own field tree, wraps it with `query` and leaves the sending to the client it is given. They
 * share no state and need no order of calls. `productMethods` gathers them under the names they
 * are called by, so `variantsByIds` there is the name that `findSoldVariants` passes to
 * `runShopifyMethod`.
 */
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import { payloadOf } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { idOrHandle, leaves } from '../fields/common';
import { variable } from '../fields/fieldTree';
import { productDescriptionFields, productFields } from '../fields/product';

interface ProductParams {
  productId?: string;
  productHandle?: string;
}

interface ProductData {
  product: Product | null;
  /** The same product, where blocks look for it that also draw the products of lists. */
  node?: Product | null;
}

async function product(client: StorefrontClient, { productId, productHandle }: ProductParams = {}) {
  const body = query({
    name: 'getProduct',
    country: client.country,
    fields: { product: { __args: idOrHandle(productId, productHandle), ...productFields() } },
  });
  return client.gqlQuery<ProductData>(body, {
    isShared: true,
    transformFn(response) {
      const data = payloadOf(response);
      // This changes the payload in place and then returns the response around it, so it relies on
      // `payloadOf` giving the very object inside the response and not a copy. Both names hold one
      // record, or null when there is no such product.
      data.node = data.product;
      return response;
    },
  });
}

/**
 * Unlike `product`, this leaves the answer as it came, so `node` is not set.
 */
async function productByHandle(client: StorefrontClient, { handle }: { handle?: string } = {}) {
  const fields = { product: { __args: { handle: variable('String', handle) }, ...productFields() } };
  return client.gqlQuery<ProductData>(query({ name: 'getProductByHandle', country: client.country, fields }));
}

/**
 * Asks for the description fields alone, which keeps the full set of `productFields` out of the
 * request.
 */
async function getProductDescription(
  client: StorefrontClient,
  { productId, productHandle }: ProductParams = {},
) {
  const fields = {
    product: { __args: idOrHandle(productId, productHandle), ...productDescriptionFields() },
  };
  return client.gqlQuery<{ product: Pick<Product, 'description' | 'descriptionHtml'> | null }>(
    query({ fields }),
  );
}

/** A variant, with what tells how its product is bought. */
export interface SoldVariant {
  id: string;
  product: Pick<Product, 'id' | 'handle' | 'productType' | 'tags'>;
}

/** Null stands for what the shop does not know. */
async function variantsByIds(client: StorefrontClient, { variantIds = [] }: { variantIds?: string[] } = {}) {
  // The variables' type `[ID!]!` allows no null, which is why `variantIds` falls back to an empty
  // list. These leaves must match what `SoldVariant` promises, as the type given to `gqlQuery`
  // does not check them.
  const product = leaves('id', 'handle', 'productType', 'tags');
  const fields = {
    nodes: {
      __args: { ids: variable('[ID!]!', variantIds) },
      __on: { __typeName: 'ProductVariant', id: true, product },
    },
  };
  return client.gqlQuery<{ nodes: (SoldVariant | null)[] }>(query({ name: 'variantsByIds', fields }));
}

export const productMethods = { product, productByHandle, getProductDescription, variantsByIds };
