/*
 * Turns one entry of a product list into the fields that its card shows and the actions that a
 * shopper can take from it. The product yields texts, prices and flags, the stored bag yields the
 * count and its line, and the handlers send their actions through onAction or changeBag. Adding
 * has two paths: onQuantityChange goes through addQuantity and asks for a variant when there are
 * several, while addToCart takes the card's variant after a stock check. Where the card can't
 * settle the purchase by itself, it falls back on openProduct.
 */
import type { OnAction } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { usePluginStore } from '@plovista/core/plugins/store';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { ActionCall, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { bagMessage, changeBag, isRefused } from '../../actions/cart/changeBag';
import { messageAction } from '../../actions/showMessage';
import { trackProductViewedWithoutData } from '../../data/analytics/trackWithoutData';
import { getCart } from '../../data/cart/stored/storedCart';
import { needsPage } from '../../data/catalogue/needsPage';
import { type ProductEdge, readProduct, type VariantEdge } from '../../data/catalogue/productRecord';
import { somethingWentWrong } from '../../data/format/failureText';
import { getImageRatio } from '../images/imageRatio';
import { getCardPrices } from './cardPrices';
import { handOverList } from './handOverList';
import { type ListAttributes, type OpenOptions, openCardAction } from './openCard';
import { amountOf } from './prices';
import { getPurchaseRules } from './purchaseRules';
import { readReviews } from './readReviews';
import { findShortage, shortageMessage } from './stock';
import { findCartLine, useProductCartQuantity } from './useProductCartQuantity';
import { findCardVariant } from './variants';

export interface CardAttributes extends ListAttributes {
  gridViewListing?: unknown;
  numColumns?: unknown;
  brandColor?: unknown;
  /** What a tap does in place of opening the product, when the shopper must choose a variant first. */
  plovistaAction?: ActionRecord;
  isInsideCartPage?: boolean;
  cartActionParams?: UnknownRecord;
  average_rating?: unknown;
  reviews_count?: unknown;
  isWishlist?: boolean;
}

interface ProductListItemProps {
  attributes?: CardAttributes;
  onAction?: OnAction;
  /** The product, as the entry of a list. */
  blockData?: unknown;
  blocksViewItemIndex?: number;
  swipeNavigationEnabled?: boolean;
  showAddedToCartMessage?: boolean;
}

interface UpdateOptions {
  quantity?: number;
  variant?: VariantEdge;
  cartLineItemId?: string;
}

/** What a card shows of its product. */
function describeCard(product: ProductEdge | undefined, attributes: CardAttributes) {
  const node = product?.node;
  const image = node?.images?.edges[0]?.node;
  const imageRatio = getImageRatio(image, 'product-grid-image-ratio');
  // Unknown stock counts as 0, which keeps the last-few label off; it is on from 1 to 4 pieces and
  // off again at 5.
  const inventory = node?.totalInventory ?? 0;
  // The product's own figures win over those of the block. A product's 0 is kept, as only null or
  // undefined passes on to the attributes.
  const reviews = readReviews(
    {
      average_rating: node?.reviews_average_rating ?? attributes.average_rating,
      reviews_count: node?.reviews_count ?? attributes.reviews_count,
    },
    product,
  );
  // A product with a single variant is still variable when it needs its page. Purchase rules and
  // reviews are spread in between, so the fields written after them win on a shared name.
  return {
    product,
    productNode: node,
    title: node?.title,
    imageUrl: image?.url,
    featureImage: { originalSrc: image?.src, thumbnailSrc: image?.url },
    thumbnail_meta: image,
    imageAspectRatio: imageRatio,
    imageRatio,
    productType: (node?.variants?.edges.length ?? 0) > 1 || needsPage(node) ? 'variable' : 'normal',
    /** Its page must be asked for more than a card lets one choose. A list may have picked the variant. */
    needsPage: needsPage(node),
    salePriceValue: amountOf(node?.priceRange?.minVariantPrice),
    regularPriceValue: amountOf(node?.compareAtPriceRange?.minVariantPrice),
    show_last_few_remaining: inventory > 0 && inventory < 5,
    last_few_remaining_text: 'Last Few Remaining',
    tags: node?.tags ?? [],
    ...getPurchaseRules(node, product),
    vendorName: node?.vendor,
    showVendorName: applyFilters('show-product-vendor-name-in-product-list', false),
    showVariations: !applyFilters('disable_plp_variation_display', false),
    ...reviews,
    hasReviews: Number(reviews.reviews_count) > 0,
    custom_fields: node?.custom_fields,
  };
}

/**
 * Adds the two filter names to the types of the hook bus, so that applyFilters and addFilter
 * accept them. It has no effect at run time.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'show-product-vendor-name-in-product-list': (isShown: unknown) => unknown;
    disable_plp_variation_display: (isOff: unknown) => unknown;
  }
}

/** The card of a product in a list: what it shows, and what the shopper can do from there. */
export function useProductListItem({
  attributes = {},
  onAction,
  blockData,
  blocksViewItemIndex,
  swipeNavigationEnabled = false,
  showAddedToCartMessage = true,
}: ProductListItemProps) {
  const pageState = usePageStateApi();
  const window = useWindowDimensions();
  // Selects the one setting, so other plugin changes don't redraw the card. The plugin may have no
  // entry at all, hence the optional steps.
  const priceStrategy = usePluginStore((state) => state.plugins.shopify?.settings?.plpPricingStrategyV2);
  const [addingTocartLoading, setAddingTocartLoading] = useState(false);
  const [isAddToCartLoading, setIsAddToCartLoading] = useState(false);

  const product = readProduct(blockData);
  const productId = product?.node.id;
  // Looked up by product and not by variant. With several sizes in the bag this is the quantity of
  // one line, and updateCart changes that line unless it is told of another.
  const [count, cartLine] = useProductCartQuantity({ productId });
  const card = useFresh(() => describeCard(product, attributes));
  const cardVariant = findCardVariant(product?.node);
  const prices = useFresh(() => getCardPrices(product?.node, cardVariant, priceStrategy));
  const { gridViewListing, isInsideCartPage, surface, referrer } = attributes;
  const fromCart = isInsideCartPage === true;

  const openProduct = async (options: OpenOptions = {}): Promise<unknown> => {
    // Either the list or the single call can turn swiping on. The combined answer is spread last
    // below, so openCardAction doesn't see the caller's value alone.
    const isSwipe = swipeNavigationEnabled || Boolean(options.swipeNavigationEnabled);
    // A product known only in part is reported from here by id and handle. The call isn't awaited,
    // so it doesn't hold up the opening.
    if (!isSwipe && product?.node.open_product_by_id) {
      void trackProductViewedWithoutData(productId, product.node.handle, {}, { surface, referrer });
    }
    const place = { product, attributes, index: blocksViewItemIndex, page: pageState.getState() };
    const action = openCardAction(place, { ...options, swipeNavigationEnabled: isSwipe });
    // Must come before the dispatch, so that the swipe screen finds the list's stored answer when
    // it opens instead of starting empty.
    if (isSwipe) handOverList(action.params ?? {});
    return onAction?.(action);
  };

  const addQuantity = async (quantity: unknown, variant?: VariantEdge): Promise<void> => {
    // A product that needs its page is turned away even when a variant is given. Otherwise a
    // variant is asked for only when there are several to choose from.
    if (card.needsPage || (card.productType === 'variable' && !variant)) {
      await onAction?.(messageAction('Please select a product variant'));
      await (attributes.plovistaAction ? onAction?.(attributes.plovistaAction) : openProduct());
      return;
    }
    // The default is an object, so fromCart can be read below even when the block gives no params
    // of its own.
    const { cartActionParams = { fromCart: isInsideCartPage ?? false } } = attributes;
    // The block's params may replace the quantity and the flags, but not the variant, which is set
    // after them. Anything that isn't a number, such as a press event, counts as a quantity of 1.
    const params = {
      product,
      quantity: typeof quantity === 'number' ? quantity : 1,
      fromList: true,
      fromCart,
      ...cartActionParams,
      variant: variant ?? cardVariant,
    };
    // The block may write the flag as 1 or as true, and both keep the confirmation away. The
    // comparison is strict, so the text "1" doesn't count.
    const isSilent = !showAddedToCartMessage || [1, true].some((on) => on === cartActionParams.fromCart);
    setAddingTocartLoading(true);
    try {
      const result = await onAction?.({ action: 'ADD_TO_CART_V2', params });
      // A refusal shows its own words if it has some and is otherwise silent; it doesn't lead to
      // the confirmation.
      if (isRefused(result)) {
        if (result?.message) await onAction?.(bagMessage(result.message));
      } else if (!isSilent) {
        await onAction?.(bagMessage('Added to cart'));
      }
    } catch (error) {
      // A rejected dispatch is logged and goes no further, so the caller's promise resolves and no
      // message is shown.
      logError('A product could not be added from its card', error);
    } finally {
      setAddingTocartLoading(false);
    }
  };

  const onQuantityChange = async (quantity: unknown = 1, variant?: VariantEdge): Promise<void> => {
    if (card.isBuyNowOnly) {
      await openProduct();
      return;
    }
    // This flag spans the whole attempt, including the message and the opening of a product, while
    // addingTocartLoading covers just the add and the message that follows it.
    setIsAddToCartLoading(true);
    try {
      await addQuantity(quantity, variant);
    } finally {
      setIsAddToCartLoading(false);
    }
  };

  const addToCart = async ({ plovistaAction }: { plovistaAction?: ActionRecord } = {}): Promise<unknown> => {
    if (card.isBuyNowOnly || card.needsPage) {
      await openProduct();
      return undefined;
    }
    // Asks for one more piece. With 3 in stock and 3 already in the bag, the shopper is told that
    // 3 are left and nothing is sent.
    const available = findShortage(cardVariant, 1);
    if (available !== undefined) {
      await onAction?.(shortageMessage(available));
      return undefined;
    }
    const params = { fromCart, product, variant: cardVariant };
    const add: ActionCall<'ADD_TO_CART_V2'> = { action: 'ADD_TO_CART_V2', params };
    // An action brought by the caller replaces only what is sent; the checks above still apply to
    // it.
    return changeBag<string>(plovistaAction ?? add, {
      onAction,
      setBusy: setIsAddToCartLoading,
      confirmation: showAddedToCartMessage && 'Added to cart',
      mayBeSilent: true,
    });
  };

  /** Where the card can't ask for a size. Only one that its list has picked is added from there. */
  const quickAdd = (): Promise<unknown> => {
    // A picked variant lifts the need to choose, but not the need for a page: addToCart checks
    // that itself and opens the product.
    const needsChoice = card.productType === 'variable' && !product?.node.selectedVariantId;
    return needsChoice ? openProduct() : addToCart();
  };

  const updateCart = ({ quantity = 1, variant, cartLineItemId }: UpdateOptions = {}): Promise<unknown> => {
    // A named variant is looked up in the stored cart at the time of the call; otherwise the line
    // from the last draw serves. With s and m in the bag, naming m reaches its line even when the
    // card shows that of s.
    const line = variant ? findCartLine(getCart(), { variantId: variant.node.id }) : cartLine;
    // An id from the caller wins over both, which matters when one variant has several lines.
    const lineItemId = cartLineItemId ?? line?.id;
    const params = {
      updateCartPageStateRequired: fromCart,
      product,
      variant: variant ?? cardVariant,
      quantity,
      lineItemId,
    };
    // Without a line id there is nothing to change, so changeBag gets no action.
    return changeBag(lineItemId ? { action: 'UPDATE_CART_V2', params } : undefined, {
      onAction,
      setBusy: setIsAddToCartLoading,
      confirmation: showAddedToCartMessage && 'Cart updated',
      mayBeSilent: true,
      failure: somethingWentWrong,
    });
  };

  return {
    ...card,
    ...prices,
    containerWidth: gridViewListing ? window.width / 2 : 200,
    gridViewListing,
    isProductListPage: gridViewListing,
    numColumns: attributes.numColumns,
    brandColor: attributes.brandColor,
    firstAvailableVariant: cardVariant,
    outOfStock: !cardVariant,
    surface: surface ?? 'collection-page',
    isWishlistPage: attributes.isWishlist === true,
    productIndex: blocksViewItemIndex,
    count,
    addingTocartLoading,
    isAddToCartLoading,
    adding: isAddToCartLoading,
    // Drops whatever the press handler passes, so a tap asks for exactly 1 and no variant.
    onAddToCart: () => onQuantityChange(1),
    onQuantityChange,
    addToCart,
    quickAdd,
    updateCart,
    openProduct,
    onOpenProductDetail: openProduct,
    // The argument is the state to reach: true adds the product to the wishlist, false takes it
    // off.
    onSaved: (isSaved: boolean) =>
      onAction?.({
        action: isSaved ? 'ADD_WISHLIST' : 'REMOVE_WISHLIST',
        params: { item: product, id: productId },
      }),
  };
}

export type ProductListItemState = ReturnType<typeof useProductListItem>;
