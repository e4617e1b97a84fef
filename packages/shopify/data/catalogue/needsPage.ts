import { applyFilters } from '@plovista/core/hooks/bus';
import type { ProductRecord } from './productRecord';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-needs-page': (needsPage: boolean, product: Partial<ProductRecord>) => boolean;
  }
}

/**
 * Whether a product can be bought on its own page alone. A theme says so of what is made to measure: a list, a bundle or a
 * link can't ask for the size.
 */
export const needsPage = (product: Partial<ProductRecord> | undefined): boolean =>
  product !== undefined && applyFilters('product-needs-page', false, product);
