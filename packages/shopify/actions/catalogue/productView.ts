import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { UnknownRecord } from '@plovista/core/types';
import { firstVariant, singleProductContext, singleProductParams } from '../../data/analytics/productParams';
import type { ProductEdge, ProductRecord } from '../../data/catalogue/productRecord';

declare module '@plovista/core/hooks/points' {
  interface Events {
    view_product: (event: { product: ProductRecord; pageId: unknown }) => void;
  }
}

/** Tells analytics and listeners that the shopper looks at a product. `extra` joins the context of the report. */
export function trackProductView(
  product: ProductEdge,
  pageId: unknown,
  extra?: UnknownRecord,
  variant: ReturnType<typeof firstVariant> | null = firstVariant(product),
): void {
  analytics.track(
    'product_viewed',
    singleProductParams(product, variant),
    singleProductContext(product, undefined, { pageId }, extra),
  );
  emitEvent('view_product', { product: product.node, pageId });
}
