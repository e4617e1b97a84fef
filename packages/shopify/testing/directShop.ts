import { answer } from '../../../local-backend/shopify/api';
import { createShop } from '../../../local-backend/shopify/createShop';
import type { GraphQLResult } from '../data/client/response';
import { fakeStorefront, type SentRequest } from './fakeStorefront';

export type Serve = () => Promise<GraphQLResult>;

const nameOf = ({ query }: SentRequest): string => /^\w+ (\w+)/.exec(query)?.[1] ?? '';

/**
 * A demo shop in the place of the API, with no network between. `meet` stands there instead: it loses a request, holds an
 * answer back, or changes something just then.
 */
export function directShop(
  meet: (operation: string, serve: Serve) => Promise<GraphQLResult> = (_, serve) => serve(),
) {
  const shop = createShop();
  const context = { shop, url: 'https://shop.example' };
  const requests = fakeStorefront((request) =>
    meet(nameOf(request), async () => JSON.parse(JSON.stringify(await answer(request, context)))),
  );
  /** What each request was, since the last call. */
  const takeSent = () => requests.splice(0).map(nameOf);

  const variantOf = (handle: string) => {
    const variant = shop.products.find((product) => product.handle === handle)?.variants[0];
    if (!variant) throw new Error(`There is no product "${handle}".`);
    return variant;
  };
  return { shop, requests, takeSent, variantOf };
}
