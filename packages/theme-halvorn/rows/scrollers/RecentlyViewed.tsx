/*
 * Reads the stored ids once after mounting, drops the product of the page from them and hands the
 * rest to ProductRow. Inside the cart only the reported names and the padding differ.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useEffect, useState } from 'react';
import { ProductRow } from './ProductRow';
import { readRecentlyViewed } from './readRecentlyViewed';

interface RecentlyViewedAttributes {
  isFromCart?: boolean;
}

/** What the shopper has looked at before. The product of the page may be among it already, and is left out. */
export function RecentlyViewed({
  attributes,
  blockData,
  onAction,
  BlockItemRender,
}: BlockViewProps<RecentlyViewedAttributes>) {
  const isFromCart = isOn(attributes.isFromCart);
  const [ids, setIds] = useState<string[]>([]);
  useEffect(() => void readRecentlyViewed().then(setIds), []);
  const shown = readProduct(blockData)?.node.id;
  // With ids a, b and c on the page of b, a and c remain. On a page without a product, shown is
  // undefined and no id is dropped.
  const productIds = ids.filter((id) => id !== shown);
  // This also covers the first render, before the storage has answered.
  if (productIds.length === 0) return null;
  return (
    <ProductRow
      productIds={productIds}
      title="Recently Viewed"
      face="semiBold"
      name={`hvn-${isFromCart ? 'cart-' : ''}recently-viewed-product-scroller`}
      surface={`${isFromCart ? 'cart-' : ''}recently-viewed-product-scroller`}
      style={isFromCart ? { paddingTop: 10, paddingBottom: 120 } : undefined}
      onAction={onAction}
      BlockItemRender={BlockItemRender}
    />
  );
}
