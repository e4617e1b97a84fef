import type { Review } from '@plovista/shopify/hooks/reviews/reviews';

/** What tells reviews apart: the service gives them no ids. */
export const reviewKey = ({ reviewer, created_at }: Review): string =>
  `${reviewer?.name ?? ''}${created_at ?? ''}`;
