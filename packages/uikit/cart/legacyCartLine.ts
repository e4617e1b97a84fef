import { applyFilters } from '@plovista/core/hooks/bus';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { hasMore } from '@plovista/shopify/data/cart/shown/restocked';
import { toNumber } from '@plovista/shopify/data/format/money';
import { describeCosts, type PricedLine } from '@plovista/shopify/hooks/cart/cartLine';
import { variantText } from '@plovista/shopify/hooks/cart/lineTexts';

/** A line of a bag in the shape of the older checkout. Only that checkout told what a line came to. */
export interface LegacyCartLine {
  node: LegacyLineItem['node'] & { estimatedCost?: Pick<PricedLine['estimatedCost'], 'totalAmount'> };
}

function toPricedLine({ node }: LegacyCartLine): PricedLine {
  const { quantity, variant, customAttributes, discountAllocations } = node;
  const { price, compareAtPrice } = variant;
  const currencyCode = node.estimatedCost?.totalAmount.currencyCode ?? price.currencyCode;
  return {
    quantity,
    attributes: customAttributes ?? [],
    merchandise: { price, compareAtPrice },
    estimatedCost: {
      amount: price,
      compareAtAmount: compareAtPrice,
      totalAmount: { amount: String(toNumber(price.amount) * quantity), currencyCode },
    },
    discountAllocations: (discountAllocations ?? []).map(({ allocatedAmount, discountApplication }) => ({
      discountedAmount: allocatedAmount,
      title: discountApplication.title,
      code: discountApplication.code,
    })),
  };
}

/** What may be done with the line, as its stock and plug-ins say. */
function describeLimits(lineItem: LegacyCartLine) {
  const { quantity, variant } = lineItem.node;
  const isStockChecked = getExtensionAsBoolean('shopify', 'enable_variant_level_quantity_check');
  const available = (isStockChecked ? variant.quantityAvailable : undefined) ?? 1000;
  const maxQuantity = applyFilters('max-quantity-cart', available, { lineItem });
  const about = { lineItem: lineItem.node };
  const canUpdateQuantity = applyFilters('shopify-cart-can-update-line-item', true, about);
  return {
    maxQuantity,
    isMaxQuantityReached: quantity === maxQuantity,
    // What has sold out can always leave.
    canRemoveItem: quantity === 0 || applyFilters('shopify-cart-can-remove-item', true, about),
    canUpdateQuantity,
    isBack: quantity === 0 && canUpdateQuantity && hasMore(variant),
  };
}

/** What a screen shows of the line. */
export function describeLegacyLine(lineItem: LegacyCartLine) {
  const { title, quantity, variant, customAttributes } = lineItem.node;
  const variantTitle = variantText(variant.title);
  const priced = toPricedLine(lineItem);
  const costs = describeCosts(priced);
  return {
    title,
    imageUri: variant.image?.url,
    variationText: variantTitle,
    variantTitle,
    variant,
    lineItem,
    quantity,
    sku: variant.sku,
    availableQuantity: variant.quantityAvailable,
    customAttributes: customAttributes ?? [],
    ...costs,
    /** Of the whole line, as everything here but the prices that are named for one piece. */
    variantLineItemRegularPriceWithCurrency: costs.onSale
      ? costs.regularPriceWithCurrency
      : costs.variantLineItemSalePriceWithCurrency,
    ...describeLimits(lineItem),
  };
}
