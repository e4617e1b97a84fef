import type { BlockViewProps } from '@plovista/app/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { BuyBar } from './BuyBar';
import type { BagTexts } from './bagTexts';
import { useBuyBar } from './useBuyBar';

/** The way into the bag for garments that are made to measure, and for gift cards. */
export function ProductFooter({ attributes, onAction }: BlockViewProps<BagTexts>) {
  const page = useProductDetail({});
  // A page holds an empty record until its product is there.
  const product = readProduct(page.product);
  const bar = useBuyBar({ product, onAction, isInStock: Boolean(page.currentVariantInStock) });
  if (bar.isKeyboardOpen) return null;
  return <BuyBar bar={bar} product={product} texts={attributes} onAction={onAction} />;
}
