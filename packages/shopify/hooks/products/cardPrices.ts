/*
 * Works out the price texts of a product's card, either from one variant or from the lowest prices
 * of the product. Without a variant the lowest prices are used, whatever the strategy.
 */
import type { ProductRecord, VariantEdge } from '../../data/catalogue/productRecord';
import { comparePrices, priceText } from './prices';

interface CardPrices {
  salePrice: string;
  /** Absent or empty where the card shows one price only. */
  regularPrice?: string;
  onSale: boolean;
  salePercentage: string | null;
}

function variantPrices({ node: { price, compareAtPrice } }: VariantEdge): CardPrices {
  const { onSale, salePercentage } = comparePrices(price, compareAtPrice);
  // The texts are compared, not the amounts, so prices that print alike show only once.
  const [salePrice, regularPrice] = [priceText(price), priceText(compareAtPrice)];
  return {
    salePrice,
    regularPrice: regularPrice === salePrice ? '' : regularPrice,
    onSale,
    salePercentage: salePercentage ?? '',
  };
}

/**
 * The two minimums may belong to different variants: with 10 (was 30) and 20 (was 25), the card
 * compares 10 with 25.
 */
function lowestPrices({ priceRange, compareAtPriceRange }: Partial<ProductRecord>): CardPrices {
  const price = priceRange?.minVariantPrice;
  const compareAtPrice = compareAtPriceRange?.minVariantPrice;
  const { onSale, salePercentage } = comparePrices(price, compareAtPrice);
  const currencyCode = priceRange?.maxVariantPrice?.currencyCode ?? price?.currencyCode;
  return {
    salePrice: priceText({ amount: price?.amount, currencyCode }),
    regularPrice: onSale ? priceText(compareAtPrice) : undefined,
    onSale,
    salePercentage,
  };
}

/** A shop chooses whether its cards show the lowest prices of a product or those of the card's variant. */
export const getCardPrices = (
  product: ProductRecord | undefined,
  variant: VariantEdge | undefined,
  strategy?: unknown,
): CardPrices =>
  strategy === 'first_available_product_price' && variant
    ? variantPrices(variant)
    : lowestPrices(product ?? {});
