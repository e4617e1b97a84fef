import { currencyHelper } from '@plovista/shopify/data/format/money';
import { CurrencyFormatter, rewritePrice } from '@plovista/theme-halvorn/ui/rupees';

/** The price of a whole bundle, in whole rupees. Another currency stays as the shop writes it. */
export const rupeeText = (price: number, currency?: string): string =>
  rewritePrice(currencyHelper(price.toFixed(2), currency), (rupees) =>
    CurrencyFormatter(Math.round(rupees)).replace('₹', '₹ '),
  );
