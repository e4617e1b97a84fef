import { toNumber } from '@plovista/shopify/data/format/money';
import { rewritePrice, wholeRupees } from '../ui/rupees';

interface ProductDetails {
  title?: string;
  priceRange?: { minVariantPrice?: { amount?: unknown } };
}

/** What the bag's messages read of a product, which comes with a `node` around it from lists. */
export interface BagProduct extends ProductDetails {
  node?: ProductDetails & { tags?: string[]; images?: { edges?: { node?: { url?: string } }[] } };
  images?: { nodes?: { url?: string }[] };
}

/** The price that its caller shows, else the lowest of the product; nothing if neither is known. */
export function bagPrice(product: BagProduct | undefined, salePrice = ''): string | undefined {
  if (/\d/.test(salePrice)) return rewritePrice(salePrice);
  const lowest = (product?.priceRange ?? product?.node?.priceRange)?.minVariantPrice?.amount;
  return wholeRupees(toNumber(lowest)) || undefined;
}
