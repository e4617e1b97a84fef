/*
 * Answers GraphQL queries for product recommendations, one session at a time. An updateSession
 * call stores the product that a session looked at, and forFrontPage reads it back when its slots
 * are resolved, so the recommendations follow the latest update. That store belongs to the one
 * service that createNosto returns and lives in memory only. No query is run before the
 * authorization header has matched.
 */
import { buildSchema } from 'graphql';
import { answerQuery } from './answerQuery';
import { routes, type Service } from './http';
import { recommended } from './shopify/catalogue/recommendations';
import { gid, numberIn, numberOf } from './shopify/ids';
import { shop as demoShop } from './shopify/service';
import type { Shop } from './shopify/shop';

const schema = buildSchema(`
  type Query { session(id: String!): Session }
  type Mutation {
    newSession(referer: String!): String
    updateSession(by: IdentifierType!, id: String!, params: SessionParams!): Session
  }
  enum IdentifierType { BY_CID }
  enum EventType { VIEWED_PRODUCT }
  enum ImageVersion { VERSION_8_400_400 }
  input SessionParams { event: Event! }
  input Event { type: EventType! target: String! }
  input PageParams { slotIds: [String!] isPreview: Boolean imageVersion: ImageVersion }
  type Session { id: String! pages: Pages! }
  type Pages { forFrontPage(params: PageParams!): [Slot!]! }
  type Slot { divId: String! resultId: String! primary: [Recommendation!]! }
  type Recommendation { productId: String! name: String! }
`);

interface View {
  id: string;
  params: { event: { target: string } };
}

/** Recommends what is like the product that a session looked at last. */
export function createNosto(shop: Shop, authToken: string): Service {
  // From session id to the full id of a product. A later view overwrites the earlier one.
  const lastViewed = new Map<string, string>();

  const session = ({ id }: { id: string }) => ({
    id,
    pages: {
      forFrontPage({ params }: { params: { slotIds: string[] } }) {
        const subject = shop.products.find((product) => product.id === lastViewed.get(id));
        // A session that has stored nothing, or whose target matches no product of the shop, gets
        // the first six products instead.
        const products = subject ? recommended(shop, subject, false) : shop.products.slice(0, 6);
        const primary = products.map((product) => ({
          productId: numberIn(product.id),
          name: product.title,
        }));
        // The slots share one list and differ only in their ids.
        return params.slotIds.map((divId) => ({ divId, resultId: divId, primary }));
      },
    },
  });

  const rootValue = {
    // Nothing is stored for the new id; it enters the map with its first updateSession.
    newSession: () => String(numberOf(shop.newKey('recommendations'))),
    updateSession({ id, params: { event } }: View) {
      // The target is turned into a full product id here, because forFrontPage compares it with
      // product.id as it stands.
      lastViewed.set(id, gid('Product', event.target));
      return session({ id });
    },
    session,
  };

  // Basic authorization with an empty user name and the token as password: for "abc" it encodes
  // ":abc".
  const pass = `Basic ${Buffer.from(`:${authToken}`).toString('base64')}`;
  return routes({
    'POST /v1/graphql': (_, call) =>
      call.headers.authorization === pass ? answerQuery(schema, rootValue, call) : { status: 401 },
  });
}

export const nostoToken = 'demo-recommendations';
export const nosto = createNosto(demoShop, nostoToken);
