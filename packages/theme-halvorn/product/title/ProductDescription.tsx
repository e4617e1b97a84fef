/*
 * Feeds the head of a product page from useProductDetail, so that prices follow the chosen
 * variant, and turns a press on the rating into a scroll to the reviews block.
 */
import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { BlockViewProps } from '@plovista/app/types';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { ProductHead } from './ProductHead';

/** The head of the texts on a product's page, in the variant that the shopper has chosen. */
export function ProductDescription({ attributes, onAction }: BlockViewProps<{ title?: string }>) {
  const { scrollToClientId } = useScrollToBlock();
  // The block's own title stands in when the hook has null or undefined, but not when it has an
  // empty string.
  const { product, title, salePrice, regularPrice, salePercentage, onSale } = useProductDetail({ onAction });
  return (
    <ProductHead
      product={product?.node}
      title={title ?? attributes.title}
      salePrice={salePrice}
      regularPrice={regularPrice}
      salePercentage={salePercentage}
      onSale={onSale}
      onAction={onAction}
      onRatingPress={() => scrollToClientId('review-summery-wrapper', { viewPosition: 0.15 })}
    />
  );
}
