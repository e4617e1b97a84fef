import type { BlockViewProps } from '@plovista/app/types';
import { ProductDataView } from '@plovista/core-theme/product/ProductDataView';
import type { ProductDataAttributes } from '@plovista/core-theme/product/productDataAttributes';
import { ratingColor } from '@plovista/ui/content/card/cardRules';

interface OlderProductAttributes extends ProductDataAttributes {
  title?: string;
  salePrice?: string;
  /** What it cost before. */
  regularPrice?: string;
  onSale?: boolean;
  /** Such as "20% OFF". */
  salePercentage?: string;
  saved_amount?: string;
  average_rating?: string | number;
  /** "false" where it is sold out, "hide" where nobody needs to know. */
  in_stock?: unknown;
  tax_included_text?: string;
}

type ProductDataProps = Pick<
  BlockViewProps<OlderProductAttributes>,
  'attributes' | 'clientId' | 'pageDispatch'
>;

/** What a product is called and what it costs, as the block's attributes tell. */
export function ProductData({ attributes, clientId, pageDispatch }: ProductDataProps) {
  const { onSale = false, in_stock, saved_amount, salePercentage } = attributes;
  const isStockHidden = in_stock === 'hide';
  return (
    <ProductDataView
      // The brand stands with what is told of the stock, and goes with it.
      attributes={isStockHidden ? { ...attributes, brandName: undefined } : attributes}
      pageDispatch={pageDispatch}
      figures={{
        ...attributes,
        onSale,
        ratingColor: ratingColor(attributes.average_rating ?? 0),
        isInStock: in_stock !== 'false',
        isStockHidden,
      }}
      savings={{ savedAmount: saved_amount, reduction: salePercentage }}
      testIds={{
        stock: `${clientId}-stock-text`,
        title: `${clientId}-product-name`,
        salePrice: `${clientId}-sale-price`,
        regularPrice: `${clientId}-regular-price`,
        salePercentage: `${clientId}-sale-percentage`,
      }}
    />
  );
}
