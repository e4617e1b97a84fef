import { applyFilters } from '@plovista/core/hooks/bus';
import { getExtensionConfigAsInt } from '@plovista/core/plugins/extensionSettings';
import clamp from 'lodash/clamp';
import {
  calculateLineItemDiscountAmout,
  calculateLineItemSavings,
  showsDecimals,
  wholeSavings,
} from '../../data/cart/shown/cartModel';
import { isBack } from '../../data/cart/shown/restocked';
import type { CartVariant, ShopifyCartLine } from '../../data/client/documents/types';
import { currencyHelper, getCurrency, roundTo, toNumber } from '../../data/format/money';
import { variantText } from './lineTexts';

type Discount = ShopifyCartLine['discountAllocations'][number];

/** What is read of a line to tell its prices. */
export interface PricedLine extends Pick<ShopifyCartLine, 'quantity' | 'attributes'> {
  estimatedCost: Pick<ShopifyCartLine['estimatedCost'], 'amount' | 'compareAtAmount' | 'totalAmount'>;
  merchandise: Pick<CartVariant, 'price' | 'compareAtPrice'>;
  discountAllocations: Pick<Discount, 'discountedAmount' | 'title' | 'code'>[];
}

const toFixedText = (amount: number, decimals: number): string => roundTo(decimals, amount).toFixed(decimals);

/** What the line costs after its discounts, without the dust of binary fractions: a gift costs exactly 0. */
const netAmount = (line: PricedLine): number => {
  const total = toNumber(line.estimatedCost.amount.amount) * line.quantity;
  return Number((total - calculateLineItemDiscountAmout(line)).toFixed(6));
};

function totalDecimals(): number {
  if (showsDecimals()) return 2;
  return clamp(getExtensionConfigAsInt('shopify', 'free_gift_price_to_fixed_value', 0) || 0, 0, 20);
}

const giftKeys = ['plovista_free_gift', '_plovista_free_gift'];

/** A line with attributes is only a gift when one of them says so. */
function describeGift({ attributes, quantity }: PricedLine, net: number) {
  const freeBelow = getExtensionConfigAsInt('shopify', 'max_price_for_free_gift', 0);
  // What has sold out costs nothing, and is no gift.
  const isLineItemFree = quantity !== 0 && (net === 0 || net < freeBelow);
  const isPlovistaFreeGift = attributes.some(
    ({ key, value }) => giftKeys.includes(key) && value === 'Free Gift',
  );
  const isFreeGift = isLineItemFree && (isPlovistaFreeGift || attributes.length === 0);
  return { isLineItemFree, isPlovistaFreeGift, isFreeGift };
}

function describeDiscounts({ discountAllocations }: PricedLine) {
  const titles = discountAllocations.flatMap(({ title }) => title || []);
  const isShown = [true, 1].includes(applyFilters('condition-for-script-title-showing-in-cart', true));
  return {
    discountTitle: isShown && titles.length > 0 ? titles.join('\n') : null,
    lineItemDiscountCodes: discountAllocations.flatMap(({ code }) => code || []),
  };
}

function describePrices(line: PricedLine, net: number) {
  const { estimatedCost, merchandise, quantity } = line;
  const { amount: price, compareAtAmount: earlierPrice, totalAmount } = estimatedCost;
  const unit = toNumber(price.amount);
  const earlier = toNumber(earlierPrice?.amount);
  const onSale = unit < earlier;

  const lineCurrency = getCurrency(totalAmount.currencyCode).trim();
  const inLineCurrency = (amount: unknown) => currencyHelper(amount, lineCurrency);
  const variantTotal = toNumber(merchandise.price.amount) * quantity;
  const lineItemTotalPrice = toFixedText(net, totalDecimals());
  const lineItemRegularPrice = (earlier || unit) * quantity;
  const withReductions = applyFilters('shopify-cart-include-compare-price-for-savings', true);
  const savings = calculateLineItemSavings(line, withReductions);
  const itemSavingsAmount = showsDecimals() ? toFixedText(savings, 2) : String(wholeSavings(savings));

  return {
    onSale,
    unitSalePrice: currencyHelper(unit, price.currencyCode),
    unitRegularPrice: currencyHelper(earlier, earlierPrice?.currencyCode),
    salePrice: currencyHelper(totalAmount.amount, price.currencyCode),
    regularPrice: currencyHelper(quantity * earlier, earlierPrice?.currencyCode),
    regularPriceWithCurrency: inLineCurrency(quantity * earlier),
    lineItemTotalPrice,
    lineItemSubTotalPriceWithCurrency: inLineCurrency(lineItemTotalPrice),
    lineItemRegularPrice,
    lineItemRegularPriceWithCurrency: inLineCurrency(lineItemRegularPrice),
    /** On sale, the earlier price of one piece. */
    variantLineItemRegularPriceWithCurrency: inLineCurrency(
      onSale ? merchandise.compareAtPrice?.amount : variantTotal,
    ),
    variantLineItemSalePriceWithCurrency: inLineCurrency(variantTotal),
    itemSavingsAmount,
    itemSavingsWithCurrency: inLineCurrency(itemSavingsAmount),
    hasSavings: Number(itemSavingsAmount) > 0,
    hasDiscount: calculateLineItemDiscountAmout(line) > 0,
  };
}

/** What the line costs and saves, and whether it is a gift. */
export function describeCosts(line: PricedLine) {
  const net = netAmount(line);
  return { ...describePrices(line, net), ...describeDiscounts(line), ...describeGift(line, net) };
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'condition-for-script-title-showing-in-cart': (isShown: boolean | number) => boolean | number;
    /** Each kit hands over the line as it has it. */
    'max-quantity-cart': (quantity: number, about: { lineItem: object }) => number;
    'shopify-cart-can-remove-item': (isAllowed: boolean, about: { lineItem: object }) => boolean;
    'shopify-cart-can-update-line-item': (isAllowed: boolean, about: { lineItem: object }) => boolean;
  }
}

/** What may be done with the line, as plug-ins say. */
function describeLimits(lineItem: ShopifyCartLine) {
  const maxQuantity = applyFilters('max-quantity-cart', 1000, { lineItem });
  const canUpdateQuantity = applyFilters('shopify-cart-can-update-line-item', true, { lineItem });
  return {
    maxQuantity,
    isMaxQuantityReached: lineItem.quantity >= maxQuantity,
    // What has sold out can always leave.
    canRemoveItem:
      lineItem.quantity === 0 || applyFilters('shopify-cart-can-remove-item', true, { lineItem }),
    canUpdateQuantity,
    /** It had sold out, and the shop has it again. */
    isBack: canUpdateQuantity && isBack(lineItem),
  };
}

/** What a screen shows of a line of the bag. */
export function describeCartLine(line: ShopifyCartLine) {
  const { merchandise, quantity, attributes } = line;
  const variantTitle = variantText(merchandise.title);
  return {
    lineItem: line,
    title: merchandise.product.title,
    imageUri: merchandise.image?.thumbnail,
    variationText: variantTitle,
    variantTitle,
    variant: merchandise,
    sku: merchandise.sku,
    quantityAvailable: merchandise.quantityAvailable,
    customAttributes: attributes,
    quantity,
    ...describeCosts(line),
    ...describeLimits(line),
  };
}
