import { currencyHelper } from '@plovista/shopify/data/format/money';
import { rewritePrice } from '@plovista/theme-halvorn/ui/rupees';

const grouped = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 0 });

/** The price of a whole bundle, in whole rupees. Another currency stays as the shop writes it. */
export const rupeeText = (price: number, currency?: string): string =>
  rewritePrice(
    currencyHelper(price.toFixed(2), currency),
    (rupees) => `₹ ${grouped.format(Math.round(rupees))}`,
  );
