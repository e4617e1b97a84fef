import { withoutHoles } from '@plovista/core/dataSources/values';
import { forgetReads } from '@plovista/core/services/sharedReads';
import type { MethodContext } from '../client/methods';
import { mutation, query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { leaves } from '../fields/common';
import type { Arguments } from '../fields/fieldTree';

/** Product reviews live with the platform's commerce service, whose requests hold their values in the text. */

interface ReviewsParams {
  productId?: string;
  limit?: number;
  rating?: number;
}

function getReviews(
  client: StorefrontClient,
  { productId, limit, rating }: ReviewsParams = {},
  { page }: MethodContext = {},
) {
  const args = {
    productId,
    perPage: Number(limit) || 10,
    currentPage: page || 1,
    rating: Number(rating) || undefined,
  };
  const review = {
    ...leaves('title', 'body', 'rating', 'source', 'curated', 'hidden', 'verified', 'featured'),
    ...leaves('created_at', 'updated_at', 'product_title'),
    reviewer: leaves('name', 'tags'),
    pictures: { hidden: true, urls: leaves('small', 'compact', 'huge', 'original') },
  };
  const fields = {
    judgemeReviews: { __args: args, ...leaves('current_page', 'per_page'), reviews: review },
  };
  return client.microserviceGqlQuery(query({ fields }), { isShared: true, transformFn: withoutHoles });
}

/** Takes the review form's fields as they are. */
async function addReview(client: StorefrontClient, { mutationData }: { mutationData?: Arguments } = {}) {
  const fields = { judgemeReviews: { __args: { data: { ...mutationData } } } };
  try {
    return await client.microserviceGqlQuery(mutation({ fields }));
  } finally {
    // Perhaps only the answer got lost.
    forgetReads();
  }
}

function getReviewSummary(client: StorefrontClient, { productId }: { productId?: string } = {}) {
  const fields = {
    judgemeReviewCount: {
      __args: { productId },
      ...leaves('average_rating', 'total_reviews', 'total_questions'),
      ratings: leaves('rating', 'percentage', 'frequency'),
    },
  };
  return client.microserviceGqlQuery(query({ fields }), { isShared: true, transformFn: withoutHoles });
}

export const reviewMethods = { getReviews, addReview, getReviewSummary };
