/*
 * Models the buying side of a product page for a product handed in as blockData, with the variant
 * taken from the page state. Prices, purchase rules and the bag line are read on each draw;
 * quantity, line attributes and picked lines are read from the page when a button is tapped.
 * addToCart passes the purchase rules and then the stock check before changeBag sends anything,
 * and updateCart changes the line already found in the bag. buyNow skips changeBag, so it
 * dispatches and handles its busy flag itself.
 */
import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { appSettings, type OptionKey } from '@plovista/core/appSettings';
import { useFresh } from '@plovista/core/hooks/drawing';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useFollowing } from '@plovista/core/state/useFollowing';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { useState } from 'react';
import { changeBag } from '../../actions/cart/changeBag';
import { messageAction } from '../../actions/showMessage';
import { readProduct, type VariantEdge } from '../../data/catalogue/productRecord';
import { somethingWentWrong } from '../../data/format/failureText';
import { currencyHelper } from '../../data/format/money';
import { addAction, type LineAttributes, type PickedLine, toAttributeList } from './newLines';
import { readPageQuantity } from './pageQuantity';
import { comparePrices } from './prices';
import { getPurchaseRules } from './purchaseRules';
import { findShortage, shortageMessage } from './stock';
import { useProductCartQuantity } from './useProductCartQuantity';

interface ProductDetailV2Props {
  /** The product, as the entry of a list. */
  blockData?: unknown;
  onAction?: OnAction;
  showAddedToCartMessage?: boolean;
  currentAction?: ActionRecord;
}

interface AddOptions {
  buynow?: boolean;
  /** Whether the bag opens afterwards, whatever came of it. */
  opensBag?: boolean;
  plovistaAction?: ActionRecord;
  /** Takes the place of the chosen variant. */
  variant?: VariantEdge;
}

interface UpdateOptions {
  quantity?: number;
  plovistaAction?: ActionRecord;
}

/**
 * Open to further keys on purpose of its type: whatever else is given goes into the params of the
 * checkout action.
 */
interface BuyNowOptions extends UnknownRecord {
  walletPreference?: string;
}

/** Texts and colours of the buttons that buy. */
function describeButtons() {
  const option = (key: OptionKey<string>, standard: string) => appSettings.getOption(key, standard);
  return {
    addToCartText: 'Add to Cart',
    addToCartButtonColor: option('primary_button_color', '#000'),
    addCartFontColor: option('primary_button_text_color', '#FFFFFF'),
    buyNowText: 'Buy Now',
    buyNowButtonColor: option('secondary_button_color', '#4F46E5'),
    buyNowFontColor: option('secondary_button_text_color', '#FFFFFF'),
    outOfStockText: 'Out of Stock',
    outOfStockButtonColor: '#E5E7EB',
    outOfStockFontColor: '#6B7280',
  };
}

/** The model of a product page's buttons and steppers. Until the page has chosen a variant, it knows no prices. */
export function useProductDetailV2({
  blockData,
  onAction,
  showAddedToCartMessage = true,
  currentAction,
}: ProductDetailV2Props) {
  const pageState = usePageStateApi();
  const selectedVariant = usePageState((state) => state.variant);
  const [addtoCartLoading, setAddtoCartLoading] = useState(false);
  const [buyNowLoading, setBuyNowLoading] = useState(false);
  const variant = selectedVariant?.node;
  const [cartQuantity, cartLine] = useProductCartQuantity({ variantId: variant?.id });
  const [count, setCount] = useFollowing(cartQuantity);

  const product = readProduct(blockData)?.node;
  const rules = useFresh(() => getPurchaseRules(product));
  const buttons = useFresh(describeButtons);
  const prices = comparePrices(variant?.price, variant?.compareAtPrice);
  const { salePrice, regularPrice } = prices;
  // The price's currency comes first; that of the compare-at price serves when the price names
  // none.
  const currency = variant?.price?.currencyCode ?? variant?.compareAtPrice?.currencyCode;
  const salePriceWithCurrency = useFresh(() => currencyHelper(salePrice, currency));
  // A regular price is worth showing only above zero and apart from the sale price: 80 against 50
  // gets a text, 50 against 50 or a missing one leaves it empty.
  const hasRegularPrice = regularPrice > 0 && regularPrice !== salePrice;
  const regularPriceWithCurrency = useFresh(() =>
    hasRegularPrice ? currencyHelper(regularPrice, currency) : '',
  );
  const referrer = currentAction?.params?.referrer;

  // Completes the line with the currency and the price of the chosen variant. The price is for one
  // piece and isn't multiplied by the quantity, and postAction tells whether the shopper goes on
  // to the cart or the checkout.
  const trackBuyNow = (line: UnknownRecord, postAction: string) => {
    const lineItem = { ...line, currency, price: salePrice };
    analytics.track('product_buy_now', { lineItem }, { postAction, product });
  };

  // Where two of these spreads share a name, the later one wins, and the fields written out below
  // win over all three.
  return {
    ...buttons,
    ...rules,
    ...prices,
    product,
    tags: product?.tags,
    vendorName: product?.vendor,
    selectedVariant,
    currentVariantInStock: variant?.availableForSale,
    salePriceWithCurrency,
    regularPriceWithCurrency,
    count,
    setCount,
    addtoCartLoading,
    buyNowLoading,

    // opensBag takes its default from buynow, which must therefore stand before it: { buynow: true
    // } opens the bag, { buynow: true, opensBag: false } doesn't.
    async addToCart({
      buynow = false,
      opensBag = buynow,
      plovistaAction,
      variant: other,
    }: AddOptions = {}): Promise<unknown> {
      // One snapshot serves the quantity, the attributes and the picked lines, so they belong to
      // the same moment.
      const page = pageState.getState();
      const target = other ?? selectedVariant;
      const quantity = readPageQuantity(page);
      const customAttributes = toAttributeList(page._lineItemAttributes as LineAttributes);
      // Both refusals end before a purchase is tracked or a busy flag raised. The rules come
      // first, so a product that can't be bought isn't reported as short of stock.
      if (rules.isDisablePurchase) {
        await onAction?.(messageAction('This product is not available for purchase'));
        return undefined;
      }
      const available = findShortage(target, quantity);
      // Undefined means that there is enough. The comparison is explicit because a shortage with 0
      // available is a number too, and a truthiness test would let it through.
      if (available !== undefined) {
        await onAction?.(shortageMessage(available));
        return undefined;
      }
      const line = { product, variant: target, quantity, customAttributes, referrer };
      const action = addAction(line, page.lineItemsToAdd as PickedLine[] | undefined);
      // Tracked before the action is sent, so it records that the shopper wanted to buy, even if
      // the bag then refuses.
      if (buynow) trackBuyNow({ variantId: target?.node.id, quantity, attributes: customAttributes }, 'cart');
      return changeBag(plovistaAction ?? action, {
        onAction,
        setBusy: buynow ? setBuyNowLoading : setAddtoCartLoading,
        confirmation: !buynow && showAddedToCartMessage && 'Added to cart',
        opensBag,
      });
    },

    updateCart({ quantity = 1, plovistaAction }: UpdateOptions = {}): Promise<unknown> {
      const params = {
        updateCartPageStateRequired: false,
        product,
        variant: selectedVariant,
        quantity,
        lineItemId: cartLine?.id,
        ...(referrer ? { referrer } : {}),
      };
      // The params are built in any case, but without a bag line there is no update, so none goes
      // out lacking a line id.
      const update = cartLine && { action: 'UPDATE_CART_V2', params };
      return changeBag(plovistaAction ?? update, {
        onAction,
        setBusy: setAddtoCartLoading,
        failure: somethingWentWrong,
      });
    },

    /** Goes straight to the checkout, past the bag. What the options name wins over the page. */
    async buyNow({ walletPreference, ...options }: BuyNowOptions = {}): Promise<void> {
      // Without a dispatcher nothing happens at all: no tracking and no busy flag.
      if (!onAction) return;
      const variantId = selectedVariant?.id ?? variant?.id;
      const line = { variantId, quantity: readPageQuantity(pageState.getState()) };
      trackBuyNow(line, 'checkout');
      // The order of the spreads sets the precedence: with 1 on the page, buyNow({ quantity: 3 })
      // sends 3. An empty walletPreference is left out of the params instead of being sent blank.
      const params = { ...line, ...(walletPreference && { walletPreference }), ...options };
      setBuyNowLoading(true);
      try {
        await onAction({ action: 'BUY_NOW_V2', params });
      } finally {
        // Runs on a rejected dispatch as well, so the button doesn't stay busy. The error still
        // reaches the caller, as nothing here catches it.
        setBuyNowLoading(false);
      }
    },

    /** Whether the bag may take that many more of the chosen variant. */
    checkStockAvailability(
      quantity: number,
    ): { success: true } | { success: false; availableQuantity: number } {
      // Turns the answer of findShortage, undefined or a number, into a result that can be told
      // apart by success, so that 0 available reads as a failure.
      const availableQuantity = findShortage(selectedVariant, quantity);
      return availableQuantity === undefined ? { success: true } : { success: false, availableQuantity };
    },
  };
}

export type ProductDetailV2State = ReturnType<typeof useProductDetailV2>;
