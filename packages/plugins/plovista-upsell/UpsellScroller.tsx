/*
 * Shows recommendations for the first product of the bag in the shop's horizontal scroller. It
 * asks for the products itself only to learn whether there are none, and then shows nothing; the
 * scroller fetches and draws them.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { toInteger } from '@plovista/core/appSettings/readers';
import { ProductScroller, type ScrollerAttributes } from '@plovista/shopify/blocks/products/ProductScroller';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';

interface UpsellAttributes extends ScrollerAttributes {
  limit?: number | string;
}

const surface = 'plovista-upsell-product-scroller';

/** A strip of what goes with the first product of the bag. */
export function UpsellScroller(block: BlockViewProps<UpsellAttributes>) {
  // The limit is taken out, so that the raw setting does not travel on among the attributes.
  const { limit: count, ...attributes } = block.attributes;
  const { lines } = useCart();
  const productRecommendationId = lines[0]?.merchandise.product.id;
  // Missing, 0 or unreadable counts become undefined, which sets no limit here.
  const limit = toInteger(count) || undefined;
  // The list asks for the same, and so once only.
  const { productList } = useProducts({ query: { productRecommendationId }, limit, surface });
  // Only a list that has arrived empty hides the strip. While it is undefined the scroller is
  // drawn, with its loading layout.
  if (productList?.length === 0) return null;
  return (
    <ProductScroller
      block={{
        ...block,
        attributes: { isInsideCartPage: true, ...attributes, childContainerStyle: { paddingBottom: 12 } },
      }}
      backgroundColor={attributes.backgroundColor}
      productRecommendationId={productRecommendationId}
      limit={limit}
      horizontal
      disablePagination
      loadingLayout="product-scroller"
      surface={surface}
      referrer={{
        name: surface,
        type: 'product-scroller',
        title: `${productRecommendationId}'s Related Products`,
      }}
    />
  );
}
