import { currencyHelper, toNumber } from '../../data/format/money';

/** An amount as the shopper reads it. What is no number has no text. */
export const moneyText = (amount: unknown, currency?: string | null): string =>
  Number.isNaN(toNumber(amount)) ? '' : currencyHelper(amount, currency);

/** A variant's title, unless it is the one that the shop gives to the only variant of a product. */
export const variantText = (title: string | null | undefined): string =>
  !title || title === 'Default Title' ? '' : title;
