import type { Product } from '../shopify/catalogue/records';
import { averageOf, type Review, reviewsOf } from '../shopify/data/reviews';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';
import { daysFrom, moment } from '../shopify/time';

/** What a shopper sends: the form's fields as they are. */
export interface NewReview {
  product_id?: string;
  name?: string;
  email?: string;
  rating?: number;
  title?: string;
  body?: string;
}

export interface ReviewWish {
  productId: string;
  perPage: number;
  currentPage: number;
  rating?: number;
}

type DatedReview = Review & { at: string };

/** What a reviewer has photographed is the garment once more. */
const picturesOf = (product: Product | undefined, count: number, origin: string) =>
  product?.images.slice(0, count).map(({ file }) => {
    const name = `${origin}/shopify/files/${file.replace(/\.\w+$/, '')}`;
    const inSize = (size: string) => `${name}_${size}.webp`;
    return {
      hidden: false,
      urls: {
        small: inSize('160x160'),
        compact: inSize('320x320'),
        huge: inSize('1024x1024'),
        original: `${name}.webp`,
      },
    };
  });

/** The reviews that shoppers wrote since the start, by product, beside those that were there. */
export function createReviews(shop: Shop) {
  const written = new Map<Product, DatedReview[]>();

  /** A product by its global id or by the number in it. */
  const productWith = (id: string) =>
    shop.products.find((product) => product.id === id || product.id.endsWith(`/${id}`));
  const opening = new Date(shop.openedAt);
  const all = (product: Product): DatedReview[] => [
    ...(written.get(product) ?? []),
    ...reviewsOf(product.handle).map((review) => ({
      ...review,
      at: moment(daysFrom(opening, -review.daysAgo)),
    })),
  ];

  return {
    /** One page of them, with pictures below the origin. */
    list({ productId, perPage, currentPage, rating }: ReviewWish, origin: string) {
      const product = productWith(productId);
      const matching = product ? all(product).filter((review) => !rating || review.rating === rating) : [];
      return {
        current_page: currentPage,
        per_page: perPage,
        reviews: matching.slice((currentPage - 1) * perPage, currentPage * perPage).map((review) => ({
          title: review.title,
          body: review.body,
          rating: review.rating,
          verified: review.verified ? 'confirmed-buyer' : 'nothing',
          source: 'app',
          curated: 'ok',
          hidden: false,
          featured: false,
          created_at: review.at,
          updated_at: review.at,
          product_title: product?.title,
          reviewer: { name: review.name, tags: [] },
          pictures: picturesOf(product, review.pictures, origin) ?? [],
        })),
      };
    },

    summary({ productId }: { productId: string }) {
      const product = productWith(productId);
      const reviews = product ? all(product) : [];
      return {
        average_rating: averageOf(reviews).toFixed(2),
        total_reviews: String(reviews.length),
        total_questions: 0,
        ratings: [5, 4, 3, 2, 1].map((rating) => {
          const frequency = reviews.filter((review) => review.rating === rating).length;
          return {
            rating,
            frequency,
            percentage: reviews.length ? Math.round((frequency / reviews.length) * 100) : 0,
          };
        }),
      };
    },

    /** Takes a review in; says what is wrong with it instead when it can't be shown. */
    add({
      product_id: productId = '',
      name,
      rating = 0,
      title = '',
      body = '',
    }: NewReview): string | undefined {
      const product = productWith(productId);
      if (!product) return 'There is no such product.';
      if (!Number.isInteger(rating) || rating < 1 || rating > 5) return 'The rating must be from 1 to 5.';
      const review = {
        rating,
        title,
        body,
        name: name?.trim() || 'Anonymous',
        daysAgo: 0,
        at: moment(),
        verified: false,
        pictures: 0,
      };
      written.set(product, [review, ...(written.get(product) ?? [])]);
      return undefined;
    },
  };
}

/** The demo shop's, which several services show and take in. */
export const demoReviews = createReviews(demoShop);
