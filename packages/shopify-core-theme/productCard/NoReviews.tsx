import type { ComponentType } from 'react';

/** What cards show of a product's reviews, until a plug-in brings a view of its own. */
export const NoReviews: ComponentType<{ attributes: object }> = () => null;
