import { buildSchema, graphql } from 'graphql';
import { jsonOf, routes, type Service } from './http';
import { recommended } from './shopify/catalogue/recommendations';
import { gid, numberOf } from './shopify/ids';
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
  const lastViewed = new Map<string, string>();

  const session = ({ id }: { id: string }) => ({
    id,
    pages: {
      forFrontPage({ params }: { params: { slotIds: string[] } }) {
        const subject = shop.products.find((product) => product.id === lastViewed.get(id));
        const products = subject ? recommended(shop, subject, false) : shop.products.slice(0, 6);
        const primary = products.map((product) => ({
          productId: product.id.split('/').at(-1),
          name: product.title,
        }));
        return params.slotIds.map((divId) => ({ divId, resultId: divId, primary }));
      },
    },
  });

  const rootValue = {
    newSession: () => String(numberOf(shop.newKey('recommendations'))),
    updateSession({ id, params: { event } }: View) {
      lastViewed.set(id, gid('Product', event.target));
      return session({ id });
    },
    session,
  };

  const pass = `Basic ${Buffer.from(`:${authToken}`).toString('base64')}`;
  return routes({
    async 'POST /v1/graphql'(_, call) {
      if (call.headers.authorization !== pass) return { status: 401 };
      const { query, variables } = jsonOf(call) ?? {};
      const variableValues = variables as Record<string, unknown> | undefined;
      return { body: await graphql({ schema, source: String(query), rootValue, variableValues }) };
    },
  });
}

export const nostoToken = 'demo-recommendations';
export const nosto = createNosto(demoShop, nostoToken);
