import isEmpty from 'lodash/isEmpty';
import { payloadOf, type StorefrontResponse } from '../client/response';
import { type FieldTree, variable } from './fieldTree';

/** Reads products by handle, each under an alias of its own, with the fragment `productFields`. */
export const handlesToQuery = (handles: string[] | Record<string, string>): FieldTree =>
  Object.fromEntries(
    Object.values(handles).map((handle, index) => [
      `product_${index}`,
      { __aliasFor: 'product', __args: { handle: variable('String', handle) }, __all_on: ['productFields'] },
    ]),
  );

/** Turns the aliased reads of `handlesToQuery` into a product list. Handles without a product drop out. */
export function convertResponse(response: StorefrontResponse): StorefrontResponse {
  const data = payloadOf(response);
  const found = Object.values(data).filter(Boolean);
  data.products = { edges: found.map((node) => ({ node })) };
  return response;
}

const isEdge = (entry: object) => 'node' in entry;

/**
 * Turns the nodes that a read by ids gives into a product list of one page. Ids without a product drop out: the API
 * answers null for an unknown one, and an empty record for that of anything else.
 */
export function convertToNodes(response: StorefrontResponse): StorefrontResponse {
  const data = payloadOf(response);
  const found = (data.nodes as object[]).filter((entry) => !isEmpty(entry));
  data.products = {
    edges: found.map((entry) => (isEdge(entry) ? entry : { node: entry })),
    pageInfo: { hasNextPage: false, hasPreviousPage: false },
  };
  return response;
}
