import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isFalse, isOn } from '@plovista/core/switches';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import { isRecent } from '@plovista/platform/isRecent';
import { addBagRule } from '@plovista/shopify/actions/cart/bagRules';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { findGiftChanges, keepGifts, returnAllFreeGifts } from './addFreeGift';
import { checkFreeGiftLogic } from './checkFreeGiftLogic';
import { isAutoAddedGiftLine, isFreeGiftLine } from './giftLines';
import { expandRepeatedRules, type FreeGiftRule } from './giftRules';
import { preloadGiftProducts, readGiftStock } from './giftStock';
import { readCartCollections, readCollectionLimit } from './readCartCollections';

interface FreeGiftSettings {
  free_gifts?: ListAttribute<FreeGiftRule>;
  check_on_app_open?: unknown;
  check_on_cart_open?: unknown;
  /** Milliseconds between two checks, as a text. */
  check_deferred_delay?: unknown;
  can_delete_free_gift?: unknown;
  can_modify_free_gift_quantity?: unknown;
  disable_free_gift_check_on_cart_get?: unknown;
  /** As a text. */
  collection_query_limit?: unknown;
  hide_free_gift_cart_message?: boolean;
  /** The picture of a gift in the bag leads nowhere. */
  disable_go_to_pdp?: boolean;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-free-gift': FreeGiftSettings;
  }
}

const namespace = 'free-gift';

function preload(rules: FreeGiftRule[]): void {
  const load = () =>
    preloadGiftProducts(rules).catch((error) => logError('The free gifts could not be loaded', error));
  onEvent('theme-activated', load);
  onEvent('theme-default-activated', load);
}

/** A cart that has just been read may come from another phone, or from before the settings changed. */
function checkWhenRead({ check_deferred_delay: delay }: FreeGiftSettings): void {
  const pause = typeof delay === 'string' ? Number.parseInt(delay, 10) || 0 : 0;
  let lastCheck = 0;
  onEvent('shopify-cart-response', ({ cart }) => {
    if (!cart?.cart || isRecent(lastCheck, pause)) return;
    lastCheck = Date.now();
    void checkFreeGiftLogic();
  });
}

/** Rules that ask for a product's collections need to know them. */
function addCollectionToCartRequest(
  rules: FreeGiftRule[],
  { collection_query_limit }: FreeGiftSettings,
): void {
  const conditions = ['include_collection', 'exclude_collection'];
  const asks = ({ cart_value_condition: condition = '', collections }: FreeGiftRule) =>
    conditions.includes(condition) && entriesOf(collections).length > 0;
  if (rules.some(asks))
    readCartCollections(readCollectionLimit(collection_query_limit), 'plovista-free-gift');
}

function lockGifts(settings: FreeGiftSettings): void {
  const isDeletable = !isFalse(settings.can_delete_free_gift);
  const isCountable = !isFalse(settings.can_modify_free_gift_quantity);
  addFilter('shopify-cart-can-remove-item', namespace, (isAllowed, { lineItem }) =>
    isAutoAddedGiftLine(lineItem) || (!isDeletable && isFreeGiftLine(lineItem)) ? false : isAllowed,
  );
  addFilter('shopify-cart-can-update-line-item', namespace, (isAllowed, { lineItem }) =>
    !isCountable && isFreeGiftLine(lineItem) ? false : isAllowed,
  );
}

/** The checkout that came before carts gets its gifts when it is read. */
function addGiftsToCheckout(readRules: () => FreeGiftRule[]): void {
  addFilter('cart-response-validate', namespace, async (pending, { cart, isGetCart }) => {
    const request = await pending;
    if (!isGetCart || !request) return request;
    const rules = readRules();
    // Carts in the older shape are made after it.
    const { lineItemsToAdd, lineItemsToRemove } = findGiftChanges(
      cart as unknown as LegacyCart,
      rules,
      await readGiftStock(rules),
    );
    return {
      ...request,
      lineItemsToAdd: [...(request.lineItemsToAdd ?? []), ...lineItemsToAdd],
      lineItemsToRemove: [...(request.lineItemsToRemove ?? []), ...lineItemsToRemove],
    };
  });
}

/** Puts gifts into the bag that it has earned by its value, its items or a code, and takes them out again. */
export const freeGift: PluginRecord<'plovista-free-gift'> = {
  id: 'plovista-free-gift',
  name: 'Plovista-free-gift',
  activate(entry) {
    const settings = entry?.settings ?? {};
    const rules = expandRepeatedRules(settings.free_gifts);
    if (rules.length === 0) return;
    /** A check loads the settings anew. */
    const readRules = () => {
      const { free_gifts }: FreeGiftSettings = getExtensionSettings(freeGift.id) ?? settings;
      return expandRepeatedRules(free_gifts);
    };

    // Until the app has its screens, no action changes the bag.
    if (isOn(settings.check_on_app_open)) onEvent('app-loaded', checkFreeGiftLogic);
    if (isOn(settings.check_on_cart_open)) checkWhenRead(settings);
    preload(rules);

    addBagRule(namespace, keepGifts(readRules));
    plovistaFunctions.registerStoredFn(
      'get-free-gifts',
      'plovista-free-gift-plugin-get-free-gifts',
      returnAllFreeGifts(readRules),
    );

    addCollectionToCartRequest(rules, settings);
    lockGifts(settings);
    if (!isFalse(settings.disable_free_gift_check_on_cart_get)) addGiftsToCheckout(readRules);
  },
};
