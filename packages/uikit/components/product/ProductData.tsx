import type { BlockViewProps } from '@plovista/app/types';
import { ProductDataView } from '@plovista/core-theme/product/ProductDataView';
import type { ProductDataAttributes } from '@plovista/core-theme/product/productDataAttributes';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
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
  const { color } = usePvThemeState();
  const { __plovistaCustomStyles: custom } = attributes;
  const product_data = {
    in_stock: { color: color.success },
    out_of_stock: { color: color.danger },
    offer_percent: { color: color.success },
    ...custom?.product_data,
  };
  const shown = { ...attributes, __plovistaCustomStyles: { ...custom, product_data } };
  return (
    <ProductDataView
      // The brand stands with what is told of the stock, and goes with it.
      attributes={isStockHidden ? { ...shown, brandName: undefined } : shown}
      vendorColor={color.primary}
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
