import { toNumber } from '@plovista/shopify/data/format/money';

/** It is kept, since making one takes a phone longer than writing a page of prices with it. */
const rupees = new Intl.NumberFormat('en-IN', { style: 'currency', currency: 'INR' });

/**
 * An amount as shops in India write it, with decimals only where it has some. Texts may have signs and separators
 * around it. Empty when there is none.
 */
export function CurrencyFormatter(amount: unknown): string {
  const value = Number.parseFloat(String(amount ?? '').replace(/[^\d.]/g, ''));
  return Number.isNaN(value) ? '' : rupees.format(value).replace(/\.00$/, '');
}

/** The number in a price text, such as "₹ 2,499" or "INR 2499.0"; no number when it names another currency. */
export const rupeesIn = (text: string | null | undefined): number =>
  toNumber(text?.split(/₹|INR/)[1]?.replaceAll(',', '').trim());

/** A number in whole rupees, without separators; empty when it is none. */
export const wholeRupees = (amount: number): string => (Number.isNaN(amount) ? '' : `₹${Math.round(amount)}`);

/** The same with its paise, where it has some: what lines come to adds up, and is what the checkout asks for. */
export const exactRupees = (amount: number): string =>
  Number.isInteger(amount) ? wholeRupees(amount) : `₹${amount.toFixed(2)}`;

/** A price text in the way that a view writes rupees. Another currency stays as it is written. */
export function rewritePrice(
  text: string | null | undefined,
  write: (rupees: number) => string = wholeRupees,
) {
  const amount = rupeesIn(text);
  return Number.isNaN(amount) ? (text ?? '') : write(amount);
}
