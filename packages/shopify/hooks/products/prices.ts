import type { Price } from '../../data/catalogue/productRecord';
import { currencyHelper, roundToWhole, toNumber } from '../../data/format/money';

type MaybePrice = Price | null | undefined;

/** Nothing that reads as a number counts as 0. */
export const amountOf = (price: MaybePrice): number => toNumber(price?.amount) || 0;

/** A price as the shopper reads it; an absent one has no text. */
export const priceText = (price: MaybePrice): string =>
  price?.amount ? currencyHelper(price.amount, price.currencyCode) : '';

/** What is taken off the earlier price, such as "25 %". */
const discountText = (before: number, now: number): string =>
  `${roundToWhole((100 * (before - now)) / before)} %`;

export interface PriceFigures {
  salePrice: number;
  regularPrice: number;
  onSale: boolean;
  salePercentage: string | null;
}

/** What a price and the price before it come to. Absent ones count as 0, which is no reduction. */
export function comparePrices(price: MaybePrice, compareAtPrice: MaybePrice): PriceFigures {
  const salePrice = amountOf(price);
  const regularPrice = amountOf(compareAtPrice);
  const onSale = !Number.isNaN(toNumber(price?.amount)) && regularPrice > salePrice;
  return {
    salePrice,
    regularPrice,
    onSale,
    salePercentage: onSale ? discountText(regularPrice, salePrice) : null,
  };
}
