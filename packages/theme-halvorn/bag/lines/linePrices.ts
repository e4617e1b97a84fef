import type { CartLineItemState } from '@plovista/shopify/hooks/cart/useCartProduct';
import { exactRupees, rupeesIn } from '../../ui/rupees';

type PricedLine = Pick<CartLineItemState, 'quantity' | 'onSale' | 'hasDiscount'> & {
  lineItemSubTotalPriceWithCurrency: string;
  variant: { price: { amount: string } };
};

/** What a line costs, and before its discounts if those make a difference. */
export function linePrices(line: PricedLine): { total: string; before?: string } {
  const { quantity, variant, lineItemSubTotalPriceWithCurrency: text } = line;
  const total = rupeesIn(text);
  // The shop sells in rupees. Another currency has its own way of writing.
  if (Number.isNaN(total)) return { total: text };
  const before = Math.round(Number(variant.price.amount) * quantity);
  const isReduced = (line.onSale || line.hasDiscount) && before !== Math.round(total);
  return { total: exactRupees(total), ...(isReduced && { before: String(before) }) };
}
