/*
 * Turns the settings of the cart limits into rules, filters and a checkout validation when the
 * plug-in is activated. Bag rules correct changes to the cart, filters supply messages and maximum
 * quantities to the screens, and the validation has its say at checkout. Settings are read once at
 * activation and captured by what is registered.
 */
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import { isOn } from '@plovista/core/switches';
import { toList } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import { addBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { readCartCollections, readCollectionLimit } from '../plovista-free-gift/readCartCollections';
import { checkCartLimit } from './checkCartLimit';
import { checkCollectionLimitForLineItem, setBackLines } from './collectionLimits';
import { limitCartValueAndQty } from './limitCartValueAndQty';
import { limitProductQty } from './limitProductQty';
import { type CartLimitSettings, toWhole } from './limitSettings';

/**
 * Registers nothing unless the limit is text that can be read as a number.
 */
function limitLines({
  item_quantity_value_limit,
  item_quantity_limit_error_message,
}: CartLimitSettings): void {
  const limit = toWhole(item_quantity_value_limit);
  // NaN has to stop here: Math.min would pass it on as the maximum quantity, and comparisons with
  // it would be false.
  if (typeof item_quantity_value_limit !== 'string' || Number.isNaN(limit)) return;
  addBagRule('cart-limit-lines', {
    about: 'limits',
    rule: limitProductQty(limit, item_quantity_limit_error_message || undefined),
  });
  // Keeps the smaller of two maxima, so a stricter one from elsewhere survives: 2 against a limit
  // of 3 stays 2.
  addFilter('max-quantity-cart', 'max-quantity-cart-limit', (quantity) => Math.min(quantity, limit));
}

const limitCheckout = (settings: CartLimitSettings): void =>
  plovistaFunctions.registerStoredFn(
    'validate-checkout',
    'plovista-limit-cart-checkout-validate',
    limitCartValueAndQty(settings),
  );

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For code from elsewhere. Carts ask for the number that serves all plug-ins. */
    'shopify-cart-product-collections-query-cart-limit': (count: number) => number;
  }
}

function limitCollections(settings: CartLimitSettings): void {
  const count = readCollectionLimit(settings.cart_limit_collection_query_limit);
  const namespace = 'plovista-collection-first-limit';
  // Asks for the collections of cart products to be read, which the collection limits need to
  // match lines.
  readCartCollections(count, namespace);
  addFilter('shopify-cart-product-collections-query-cart-limit', namespace, () => count);

  addBagRule('cart-limit-collections', { about: 'limits', rule: setBackLines(settings) });
  addFilter(
    'cart-limit-line-item-validate-messages',
    'plovista-cart-lineitem-limit',
    (_, { lineItem, currentCart }) => checkCollectionLimitForLineItem(lineItem, currentCart, settings),
  );
  // The list handed in is not used: the answer replaces what earlier filters gave.
  addFilter('cart-limit-validate-messages', 'plovista-cart-limit', (_, { currentCart }) =>
    checkCartLimit(currentCart, settings),
  );
}

/** Limits what can be bought at once: the cart's value, its items, and the pieces of each line. */
export const cartLimit: PluginRecord<'plovista-shopify-cart-limit'> = {
  id: 'plovista-shopify-cart-limit',
  name: 'plovista-shopify-cart-limitt',
  activate(entry) {
    const settings = entry?.settings ?? {};
    const hasCollections = toList(settings.collection_based_limits).length > 0;
    const { enable_limit_cart_total_value, enable_quantity_limit, enable_item_quantity_limit } = settings;
    // Has its own switch, so the line limit works with or without collection limits.
    if (isOn(enable_item_quantity_limit)) limitLines(settings);
    // One limit of any kind is enough to register the validation, which then checks by itself
    // which limits are in force.
    if (
      hasCollections ||
      [enable_limit_cart_total_value, enable_quantity_limit, enable_item_quantity_limit].some(isOn)
    ) {
      limitCheckout(settings);
    }
    if (hasCollections) limitCollections(settings);
  },
};
