/*
 * Answers the commerce calls of the app over one route table: a GraphQL endpoint for reviews and
 * customer details, and plain JSON routes for logging in, passes, rewards and closing an account.
 * Each handler works on the shop given to `createCommerce` and changes its records in place, so
 * the next request sees the result. Handlers that act for a customer first turn an access token
 * into the customer record and refuse the call when there is none. GraphQL resolvers report a
 * failure by throwing, the JSON routes by a status and an error text.
 */
import { buildSchema, GraphQLError } from 'graphql';
import values from '../../shop.json';
import { answerQuery } from '../answerQuery';
import { type Call, jsonOf, type Reply, routes, type Service } from '../http';
import { metafields } from '../shopify/catalogue/metafields';
import { issuePass } from '../shopify/customers/multipass';
import { customerOf, signOutEverywhere } from '../shopify/customers/sessions';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';
import { logInByPhone } from './phoneLogin';
import { createReviews, demoReviews, type NewReview, type ReviewWish } from './reviews';
import { rewardsPage } from './rewards';
import { exchangeSignIn } from './signInExchange';

/**
 * `Any` has no checks of its own, so a new review arrives here in whatever shape it was sent and
 * its product and rating are checked only in `reviews.add`. A page holds 10 reviews and is the
 * first one unless the query says otherwise. The `type` of a metafield is accepted, but
 * `updateCustomer` doesn't read it.
 */
const schema = buildSchema(`
  scalar Any
  type Query {
    judgemeReviews(productId: ID!, perPage: Int = 10, currentPage: Int = 1, rating: Int): Reviews
    judgemeReviewCount(productId: ID!): ReviewCount
  }
  type Mutation {
    judgemeReviews(data: Any!): Any
    customerUpdate(customerAccessToken: String!, customer: CustomerUpdate!): Customer
  }
  type Reviews { current_page: Int per_page: Int reviews: [Review!]! }
  type Review {
    title: String body: String rating: Int source: String curated: String hidden: Boolean verified: String
    featured: Boolean created_at: String updated_at: String product_title: String reviewer: Reviewer pictures: [Picture!]!
  }
  type Reviewer { name: String tags: [String!] }
  type Picture { hidden: Boolean urls: PictureUrls }
  type PictureUrls { small: String compact: String huge: String original: String }
  type ReviewCount { average_rating: String total_reviews: String total_questions: Int ratings: [RatingCount!]! }
  type RatingCount { rating: Int percentage: Int frequency: Int }
  type Customer { id: ID! }
  input CustomerUpdate { tags: [String!] note: String metafields: [CustomerMetafield!] }
  input CustomerMetafield { namespace: String! key: String! value: String! type: String }
`);

interface CustomerUpdate {
  customerAccessToken: string;
  customer: {
    tags?: string[];
    note?: string;
    metafields?: { namespace: string; key: string; value: string }[];
  };
}

/** What the shop's own API does not let a customer change: tags, note and metafields. */
function updateCustomer(shop: Shop, { customerAccessToken, customer: changes }: CustomerUpdate) {
  const customer = customerOf(shop, customerAccessToken);
  if (!customer) throw new GraphQLError('The customer is not signed in.');
  // Metafields are kept under one joined name: namespace "custom" and key "fit" become
  // "custom.fit".
  const fields = (changes.metafields ?? []).map(({ namespace, key, value }) => [
    `${namespace}.${key}`,
    value,
  ]);
  // Tags and note are replaced as a whole, and only when they were sent: an empty list clears the
  // tags, while leaving them out keeps them. Metafields are merged instead, so those that the
  // request doesn't name stay as they were.
  customer.tags = changes.tags ?? customer.tags;
  customer.note = changes.note ?? customer.note;
  customer.metafields = { ...customer.metafields, ...metafields(Object.fromEntries(fields)) };
  return { id: customer.id };
}

const isFromTheApp = ({ headers }: Call) =>
  headers['x-shopify-storefront-access-token'] === values.storefrontToken;
const refusal = (error: string, status = 401): Reply => ({ status, body: { error } });

/** Closes an account for the person who is signed in to it. */
function deleteAccount(shop: Shop, call: Call): Reply {
  if (!isFromTheApp(call)) return refusal('Unknown app');
  const { customerAccessToken, email } = jsonOf(call) ?? {};
  const customer = customerOf(shop, String(customerAccessToken));
  // The token and the address must belong to the same account. Only the sent address is put in
  // lower case, so the match relies on the stored one being in lower case already.
  if (!customer || customer.email !== String(email).toLowerCase())
    return refusal('The customer is not signed in.');
  signOutEverywhere(shop, customer);
  // `indexOf` compares by identity, so this needs the very object that is in the list. For one
  // that isn't there it would give -1, and `splice` would then take out the last customer.
  shop.customers.splice(shop.customers.indexOf(customer), 1);
  // The orders themselves stay in the shop and lose only their link to the customer.
  for (const order of shop.orders) if (order.customer === customer) order.customer = undefined;
  return { body: { success: true } };
}

/** An address of the shop's account pages where the customer is signed in already. */
function accountUrl(shop: Shop, call: Call): Reply {
  const customer = customerOf(shop, String(jsonOf(call)?.accessToken));
  if (!customer) return refusal('The customer is not signed in.');
  return {
    body: { url: `${call.origin}/shopify/account/login/multipass/${issuePass({ email: customer.email })}` },
  };
}

/** The app platform's commerce services: reviews, what customers can't change at the shop, and their accounts' end. */
export function createCommerce(shop: Shop, reviews = createReviews(shop)): Service {
  const rootValue = {
    // A query reads what a mutation of the same name adds to.
    judgemeReviews({ data, ...wish }: { data?: NewReview } & ReviewWish, { origin }: Call) {
      // The schema demands `data` for the mutation and doesn't offer it to the query, so its
      // presence tells the two apart.
      if (!data) return reviews.list(wish, origin);
      // `add` returns a text when it turns a review down and undefined when it has stored it.
      const fault = reviews.add(data);
      if (fault) throw new GraphQLError(fault);
      return { success: true };
    },
    judgemeReviewCount: reviews.summary,
    customerUpdate: (args: CustomerUpdate) => updateCustomer(shop, args),
  };

  // The handlers ignore the path parameters, so any `:project` leads to the same shop.
  // `exchangeSignIn` gets no shop because it only trades an identity token for a pass.
  return routes({
    'POST /account-delete': (_, call) => deleteAccount(shop, call),
    'POST /:project/shopify/multipass/redirect-login': (_, call) => accountUrl(shop, call),
    'POST /v2/:project/shopify/multipass': (_, call) => exchangeSignIn(call),
    'POST /v2/project/:project/otp-login': (_, call) => logInByPhone(shop, call),
    'GET /v2/:project/shopify/third-party-apps/loyaltylion/redirect-to-loyaltylion': (_, call) =>
      rewardsPage(shop, call),
    'POST /v1': (_, call) =>
      isFromTheApp(call) ? answerQuery(schema, rootValue, call) : refusal('Unknown app'),
  });
}

/**
 * Passes in the shared reviews, so that one written here also shows wherever else `demoReviews` is
 * used. Without the second argument the service would keep a separate set.
 */
export const commerce = createCommerce(demoShop, demoReviews);
