/*
 * Gathers what a product page shows and offers for one variant: prices, reviews, bag quantity,
 * display flags and the actions to add, update, buy and share. The product and the chosen variant
 * come from the shared page state, and the variant from findFirstVariant stands in until one is
 * chosen. Prices and bag quantity are worked out from that variant as the hook draws, while the
 * quantity to add is read only at the moment of the tap. Adding and updating both end in
 * changeBag, which receives the action, the setter of a busy flag and the words to show.
 */
import type { OnAction } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useExtensionAsBoolean, useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { isTrueOrOneText } from '@plovista/core/switches';
import type { ActionCall, ActionRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { useState } from 'react';
import { changeBag } from '../../actions/cart/changeBag';
import type { ProductEdge, VariantRecord } from '../../data/catalogue/productRecord';
import { somethingWentWrong } from '../../data/format/failureText';
import { differenceAmountCalculator } from '../../data/format/money';
import { shopifyIdHelper } from '../../data/format/shopifyId';
import { readPageQuantity } from './pageQuantity';
import { comparePrices, priceText } from './prices';
import { getPurchaseRules } from './purchaseRules';
import { type ReviewFigures, readReviews } from './readReviews';
import { shareProduct } from './shareProduct';
import { useProductCartQuantity } from './useProductCartQuantity';
import { findFirstVariant } from './variants';

interface ProductDetailProps {
  attributes?: ReviewFigures & { product_subtitle?: unknown };
  onAction?: OnAction;
  showAddedToCartMessage?: boolean;
}

interface AddOptions {
  /** Goes on to the bag instead of saying that the product is there. */
  buynow?: boolean;
  /** Takes the place of the action that adds the product. */
  plovistaAction?: ActionRecord;
  customAttributes?: AttributeInput[];
}

interface UpdateOptions {
  quantity?: number;
  plovistaAction?: ActionRecord;
}

/** A page holds an empty record while it has no product, and older pages the product's title beside its record. */
type PageProduct = (Partial<ProductEdge> & { title?: string }) | null | undefined;

/**
 * The empty default lets a page without a variant pass through and still get each price field. The
 * regular price has a text only while onSale holds, whereas savedAmount depends on a compare-at
 * price being present.
 */
function describePrices({ price, compareAtPrice }: Partial<VariantRecord> = {}) {
  const { salePrice, regularPrice, onSale, salePercentage } = comparePrices(price, compareAtPrice);
  return {
    salePrice: priceText(price),
    regularPrice: onSale ? priceText(compareAtPrice) : '',
    salePriceValue: salePrice,
    regularPriceValue: regularPrice,
    onSale,
    salePercentage,
    savedAmount: compareAtPrice
      ? differenceAmountCalculator(regularPrice, salePrice, price?.currencyCode)
      : '',
  };
}

/** The product of a product page, in the variant that the shopper has chosen, and what can be done with it. */
export function useProductDetail({
  attributes = {},
  onAction,
  showAddedToCartMessage = true,
}: ProductDetailProps) {
  // The store's handle is kept beside the subscriptions so that addToCart can read the page at tap
  // time, without a redraw for each change of quantity.
  const pageState = usePageStateApi();
  const product = usePageState((state) => state.blockData) as PageProduct;
  const chosenVariant = usePageState((state) => state.variant);
  const [addtoCartLoading, setAddtoCartLoading] = useState(false);
  const [buyNowLoading, setBuyNowLoading] = useState(false);
  // Busy flag of updateCart, apart from those of the two buying buttons. Its setter is returned
  // too, so a component may raise or lower it itself.
  const [adding, setAdding] = useState(false);

  const node = product?.node;
  const title = node?.title ?? product?.title;
  const firstVariantAvailable = findFirstVariant(node);
  // Without a choice in the page state, the prices, the bag line and the actions below all work on
  // this fallback.
  const variant = chosenVariant ?? firstVariantAvailable;
  const productVariant = variant?.node;
  const [cartQuantity, cartLine] = useProductCartQuantity({ variantId: productVariant?.id });
  const [count, setCount] = useFollowing(cartQuantity);
  const { average_rating, reviews_count } = attributes;
  const prices = useFresh(() => describePrices(productVariant));
  const reviews = useFresh(() => readReviews({ average_rating, reviews_count }, product as ProductEdge));
  const { preOrderEnabled } = useFresh(() => getPurchaseRules(node));
  const taxMessage = useExtensionConfig('shopify', 'show_mrp_inclusive_tax_message', '0');

  // The quantity comes from getState when the function runs, so a change made after the last draw
  // still counts. A plovistaAction replaces the whole action, and with it the quantity, variant
  // and custom attributes gathered here.
  const addToCart = ({ buynow = false, plovistaAction, customAttributes }: AddOptions = {}) => {
    const quantity = readPageQuantity(pageState.getState());
    const add: ActionCall<'ADD_TO_CART_V2'> = {
      action: 'ADD_TO_CART_V2',
      params: {
        quantity,
        product: product ?? undefined,
        variant,
        ...(customAttributes && { customAttributes }),
      },
    };
    // Each button has its own busy flag, so buying at once doesn't show the add button as loading.
    // Buying opens the bag and passes false as its confirmation; adding stays on the page.
    return changeBag<string>(plovistaAction ?? add, {
      onAction,
      setBusy: buynow ? setBuyNowLoading : setAddtoCartLoading,
      confirmation: !buynow && showAddedToCartMessage && 'Added to cart',
      opensBag: buynow,
    });
  };

  const updateCart = ({ quantity = 1, plovistaAction }: UpdateOptions = {}) => {
    const lineItemId = cartLine?.id;
    const update: ActionCall<'UPDATE_CART_V2'> = {
      action: 'UPDATE_CART_V2',
      params: {
        updateCartPageStateRequired: false,
        product: product ?? undefined,
        variant,
        quantity,
        lineItemId,
      },
    };
    // An update needs the id of a line. While the variant isn't in the bag, changeBag gets
    // undefined unless the caller brought its own action.
    return changeBag<string>(plovistaAction ?? (lineItemId ? update : undefined), {
      onAction,
      setBusy: setAdding,
      failure: somethingWentWrong,
    });
  };

  // Two of the values below come from hooks called while this object is built, so an early return
  // above it would break React's fixed order of hook calls.
  return {
    ...prices,
    ...reviews,
    product: product as ProductEdge | undefined,
    title,
    description: node?.description,
    descriptionHtml: node?.descriptionHtml,
    product_subtitle: attributes.product_subtitle,
    tags: node?.tags,
    productId: node?.id,
    productHandle: node?.handle,
    firstVariantAvailable,
    productVariant,
    variantId: shopifyIdHelper(productVariant?.id, true),
    currentVariantInStock: productVariant?.availableForSale,
    tax_included_text: isTrueOrOneText(taxMessage) ? 'MRP (Incl. of all taxes)' : null,
    displayWishlist: !useExtensionAsBoolean('shopify', 'disable_pdp_wishlist'),
    displayShareButton: !useExtensionAsBoolean('shopify', 'disable_pdp_share'),
    preOrderEnabled,
    count,
    setCount,
    addtoCartLoading,
    buyNowLoading,
    adding,
    setAdding,
    addToCart,
    // Wrapped so that an event handed over by a press handler isn't taken for options.
    buyNow: () => addToCart({ buynow: true }),
    updateCart,
    // Inside the arrow the name means the imported function, not this property, so it doesn't call
    // itself.
    shareProduct: () => shareProduct(onAction, { title, url: node?.onlineStoreUrl, context: { product } }),
  };
}

export type ProductDetailState = ReturnType<typeof useProductDetail>;
