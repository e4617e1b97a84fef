/*
 * Flattens a product record into the values of a simple tile. The lowest variant price is compared
 * with the lowest compare-at price, and the outcome steers both the sale flag and the percentage.
 * An amount that comes out as 0 is handed on as false.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import { readProductRecord } from '../../data/catalogue/productRecord';
import { currencyHelper } from '../../data/format/money';
import { amountOf, comparePrices } from './prices';

/** What a simple tile shows of a product, which comes as itself or as the entry of a list. */
export function useShopifyProduct({ product: source }: { product?: unknown }) {
  const product = readProductRecord(source);
  const price = product?.priceRange?.minVariantPrice;
  const compareAtPrice = product?.compareAtPriceRange?.minVariantPrice;
  const { onSale, salePercentage } = comparePrices(price, compareAtPrice);
  // A price of 0 does not count as reduced, whatever comparePrices reports, and salePercentage is
  // then null.
  const isReduced = onSale && amountOf(price) > 0;
  const regularPrice = product?.compareAtPriceRange?.maxVariantPrice?.amount;
  const regularPriceWithCurrency = useFresh(() => (regularPrice ? currencyHelper(regularPrice) : ''));
  return {
    product,
    title: product?.title,
    imageUrl: product?.images?.edges[0]?.node.url,
    tags: product?.tags,
    availableForSale: product?.availableForSale,
    compareAtPriceRange: amountOf(compareAtPrice) || (false as const),
    priceRange: amountOf(price) || (false as const),
    onSale: isReduced,
    salePercentage: isReduced ? salePercentage : null,
    regularPrice,
    regularPriceWithCurrency,
  };
}
