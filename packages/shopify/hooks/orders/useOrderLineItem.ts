/*
 * Turns one line of an order into the texts and prices that a screen shows, and opens its product
 * on a tap. The line comes from the block's attributes, the order around it from the page's state.
 * Each price is given formatted, and some also as the bare amount.
 */
import type { OnAction } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { usePageState } from '@plovista/core/state/pageState';
import sumBy from 'lodash/sumBy';
import { currencyHelper, toNumber } from '../../data/format/money';
import { variantText } from '../cart/lineTexts';
import { amountOf } from '../products/prices';
import type { OrderEdge, OrderLine } from './orderRecords';

interface OrderLineItemProps {
  /** `blockItem` is the line, as the entry of a list. */
  attributes: { blockItem?: unknown };
  onAction?: OnAction;
}

/** Prices of one piece are named `single…Price`; the discount, and what remains after it, are those of the line. */
function describePrices({ discountAllocations = [], variant, ...line }: OrderLine) {
  // A line without a quantity counts as one piece, so its piece price equals its total.
  const { discountedTotalPrice: total, originalTotalPrice, quantity = 1 } = line;
  // Allocations of 30 and 20 on an original total of 300 give a discount of 50 and leave 250. Both
  // are for the whole line, whatever its quantity.
  const discount = sumBy(discountAllocations, ({ allocatedAmount }) => amountOf(allocatedAmount));
  const afterDiscount = toNumber(originalTotalPrice?.amount) - discount;
  // Without allocations there is no discount to take the currency from, so that of the line's
  // total serves.
  const currency = discountAllocations[0]?.allocatedAmount.currencyCode ?? total?.currencyCode;
  return {
    totalLineItemPriceWithCurrency: currencyHelper(total?.amount, total?.currencyCode),
    lineItemPrice: currencyHelper(toNumber(total?.amount) / quantity, total?.currencyCode),
    singleProductPrice: variant?.price?.amount,
    singleProductPriceWithCurrency: currencyHelper(variant?.price?.amount, variant?.price?.currencyCode),
    singleRegularPrice: variant?.compareAtPrice?.amount,
    singleRegularPriceWithCurrency: currencyHelper(
      variant?.compareAtPrice?.amount,
      variant?.compareAtPrice?.currencyCode,
    ),
    singleProductPriceDiscount: discount,
    singleProductPriceDiscountWithCurrency: currencyHelper(discount, currency),
    singleProductPriceWithDiscount: afterDiscount,
    singleProductPriceWithDiscountWithCurrency: currencyHelper(afterDiscount, currency),
  };
}

/** A line of an order. Its variant is gone once the shop has deleted it. */
export function useOrderLineItem({ attributes, onAction }: OrderLineItemProps) {
  const pageOrder = usePageState((state) => state.blockData) as Partial<OrderEdge> | null | undefined;
  const lineItem = (attributes.blockItem as { node?: OrderLine } | undefined)?.node;
  // `variant` can be null here, which a default value would not catch; hence the optional chaining
  // wherever it is read.
  const { title, quantity, variant, orderId, status, plovistaAction } = lineItem ?? {};
  const productId = variant?.product?.id;
  const prices = useFresh(() => describePrices(lineItem ?? {}));
  return {
    lineItem,
    order: pageOrder?.node,
    title,
    quantity,
    vendor: variant?.product?.vendor,
    featureImg: variant?.image?.url,
    variantTitle: variantText(variant?.title),
    orderId,
    status,
    plovistaAction,
    ...prices,

    async openProduct(): Promise<void> {
      // Without a product id this resolves and dispatches nothing, so a tap on such a line has no
      // effect.
      if (productId) await onAction?.({ action: 'OPEN_PRODUCT', productId, params: { id: productId } });
    },
  };
}
