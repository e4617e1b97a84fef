import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { ProductHead } from './ProductHead';

/** The same in the quick view of a list. It has the prices of the product's card until the shopper has chosen a size. */
export function QuickViewProductInfo({
  attributes,
  blockData,
  onAction,
}: BlockViewProps<{ title?: string }>) {
  const card = useProductListItem({ blockData, onAction });
  const chosen = useProductDetail({ onAction });
  const hasSize = usePageState((state) => Boolean(state.selectedSize));
  const { salePrice, regularPrice, salePercentage, onSale } = hasSize ? chosen : card;
  return (
    <ProductHead
      product={card.productNode}
      title={card.title ?? attributes.title}
      salePrice={salePrice}
      regularPrice={regularPrice}
      salePercentage={salePercentage}
      onSale={onSale}
      onAction={onAction}
    />
  );
}
