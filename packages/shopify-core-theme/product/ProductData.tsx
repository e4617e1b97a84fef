/*
 * Connects the product's state to `ProductDataView`, which does the drawing. The hook's detail is
 * passed on whole, and the values named after the spread override it. The title falls back to the
 * product's own, and stock counts as present unless it is exactly `false`, so an undecided variant
 * doesn't read as sold out. The slot below the price goes in as the view's children.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { SlotBlock } from '@plovista/shopify/blocks/SlotBlock';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { ProductDataView } from './ProductDataView';
import type { ProductDataAttributes } from './productDataAttributes';

const testIds = {
  stock: 'stock-status',
  title: 'product-title',
  salePrice: 'sale-price',
  regularPrice: 'regular-price',
  salePercentage: 'sale-percentage',
};

/** What a product is called, what it costs and whether it can be had, in the variant that is chosen. */
export function ProductData(props: BlockViewProps<ProductDataAttributes>) {
  const detail = useProductDetail(props);
  return (
    <ProductDataView
      attributes={{ ...props.attributes, id: detail.productId }}
      pageDispatch={props.pageDispatch}
      figures={{
        ...detail,
        title: detail.title || detail.product?.node?.title,
        isInStock: detail.currentVariantInStock !== false,
        isStockHidden: detail.preOrderEnabled,
      }}
      savings={{ savedAmount: detail.savedAmount, reduction: `${detail.salePercentage} OFF` }}
      testIds={testIds}
    >
      <SlotBlock {...props} slotId="pdp-below-price" />
    </ProductDataView>
  );
}
