/*
 * Puts the same few review pages under the paths that different review services use. The handlers
 * differ mainly in where the product comes from: `product_id` or `productId` in the query, or a
 * part of the path. The rendering is left to the pages module and the figures come from
 * `demoReviews`.
 */
import { demoReviews } from '../commerce/reviews';
import { type Call, type RouteTable, routes } from '../http';
import { reviewCards, reviewForm, reviewList } from './pages';

/**
 * Without the parameter the product is an empty string, and the page is still built.
 */
const productOf = ({ query }: Call) => query.get('product_id') ?? '';

/** The platform's own pages for review services. */
export const reviewPages: RouteTable = {
  'GET /shopify/judge-me/review-detail': (_, call) => reviewList(productOf(call), call),
  'GET /shopify/judge-me/add-review': (_, call) => reviewForm(productOf(call), call),
  'POST /shopify/judge-me/add-review': (_, call) => reviewForm(productOf(call), call),
  'GET /shopify/loox/reviewList': (_, call) => reviewList(productOf(call), call),
  'GET /shopify/stamped/review-detail': (_, call) => reviewList(productOf(call), call),
};

/**
 * GET and POST share a path because the form posts back to the address it was loaded from.
 */
export const loox = routes({
  'GET /widget/:shop/write/:product': ({ product = '' }, call) => reviewForm(product, call),
  'POST /widget/:shop/write/:product': ({ product = '' }, call) => reviewForm(product, call),
});

/** The service that keeps a shop's reviews beside its letters to customers. */
export const reviews = routes({
  'GET /widget/productReview/stats'(_, { query }) {
    // The summary's figures are turned into numbers and renamed for this service's own reply.
    const summary = demoReviews.summary({ productId: query.get('productId') ?? '' });
    return {
      body: {
        totalReviews: Number(summary.total_reviews),
        reviewAverage: Number(summary.average_rating),
      },
    };
  },
  'GET /widget/productReview': (_, call) => ({
    body: { html: reviewCards(call.query.get('productId') ?? '', call).text },
  }),
  'GET /product/review/widget/:shop/:product': ({ product = '' }, call) => reviewForm(product, call),
  'POST /product/review/widget/:shop/:product': ({ product = '' }, call) => reviewForm(product, call),
});
