import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductDetailV2 } from '@plovista/shopify/hooks/products/useProductDetailV2';
import { BuyBar, type BuyBarProps } from './BuyBar';

/** As `ActionButtons`, by the older way into the bag, which plug-ins ask about what a product is to be like. */
export function CustomizeButtons(props: BuyBarProps) {
  const detail = useProductDetailV2(props);
  const { selectedVariant } = detail;
  // The entry names the variant that its page shows.
  const product = { ...readProduct(props.blockData), variants: selectedVariant && [selectedVariant] };
  return (
    <BuyBar
      {...props}
      detail={detail}
      addAction={{ action: 'ADD_TO_CART', params: { product } }}
      buyNowId="customize"
    />
  );
}
