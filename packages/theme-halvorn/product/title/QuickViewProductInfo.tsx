import type { BlockViewProps } from '@plovista/app/types';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { ProductHead } from './ProductHead';

/** The same in the quick view of a list, with the prices of the product's card. */
export function QuickViewProductInfo({
  attributes,
  blockData,
  onAction,
}: BlockViewProps<{ title?: string }>) {
  const card = useProductListItem({ blockData, onAction });
  return (
    <ProductHead
      product={card.productNode}
      title={card.title ?? attributes.title}
      salePrice={card.salePrice}
      regularPrice={card.regularPrice}
      salePercentage={card.salePercentage}
      onSale={card.onSale}
      onAction={onAction}
    />
  );
}
