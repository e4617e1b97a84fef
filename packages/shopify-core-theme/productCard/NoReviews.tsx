import type { ComponentType } from 'react';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-product-grid-reviews': (View: CardReviews) => CardReviews;
  }
}

type CardReviews = ComponentType<{ attributes: object }>;

/** What cards show of a product's reviews, until a plug-in brings a view of its own. */
export const NoReviews: CardReviews = () => null;
