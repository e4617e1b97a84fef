import { answer } from '../../../../../local-backend/shopify/api';
import { createShop } from '../../../../../local-backend/shopify/shop';
import type { GraphQLResult } from '../../client/response';
import { fakeStorefront, type SentRequest } from '../../testing/fakeStorefront';

export type Serve = () => Promise<GraphQLResult>;

const nameOf = ({ query }: SentRequest): string => /^\w+ (\w+)/.exec(query)?.[1] ?? '';

/** A demo shop of the test's own, in the place of the API. `meet` stands between the two, to make trouble. */
export function openShop(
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
