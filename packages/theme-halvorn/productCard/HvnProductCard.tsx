/*
 * Draws a product in a grid or a row and leads to its page, to the membership or to the quick
 * view. useProductListItem turns the block's data into title, prices and the function that opens
 * the product; the rules in cardRules and cardFrame then decide the size and which labels and
 * offers appear. A press opens the product, locks the card and reports the choice. The lock is
 * shared with the picture carousel, so that a tap on a picture and a tap on the texts cannot both
 * open the page.
 */
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { toList } from '@plovista/core/template/toList';
import type { DataSourceRecord } from '@plovista/core/types';
import { Touchable } from '@plovista/platform/touchable';
import { type CardAttributes, useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { sizedPicture } from '../product/sizedPicture';
import { MemberPrice } from '../product/title/MemberPrice';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { CurrencyFormatter, rewritePrice, rupeesIn } from '../ui/rupees';
import { Labels, PriceData, ProductData } from './CardTexts';
import { cardFrame, pictureFrame } from './cardFrame';
import { type CardProduct, hasMemberPrice, kindOf, pictureSize, type Referrer } from './cardRules';
import { ProductCardImageCarousel } from './carousel/ProductCardImageCarousel';
import { QuickViewTrigger } from './quickView/QuickViewTrigger';
import { reportSelection } from './reportSelection';

const { color, dimensions, spacing } = HvnStyleTokens;

interface HvnCardAttributes extends Omit<CardAttributes, 'referrer' | 'productIds'> {
  /**
   * Names the list the card stands in. Besides being reported, it changes the frame and the
   * offers: a wishlist has no labels and no quick view.
   */
  referrer?: Referrer;
  size?: string;
  horizontal?: boolean;
  /** The product's place among those of the list. */
  productIndex?: number;
  /**
   * Not read here; it reaches cardFrame with the other attributes, where it lets a card of a row
   * fill its whole width.
   */
  flashListComponent?: boolean;
  __plovistaCustomStyles?: {
    container?: ViewStyle;
    image_container?: ViewStyle;
    price_data_container?: ViewStyle;
  };
}

/**
 * Worked out once when the module loads, so it does not follow a rotation, unlike windowWidth
 * below. A screen of 1024 by 768 gives 1.33 and counts as a tablet, one of 844 by 390 gives 2.16
 * and does not.
 */
const isTablet = dimensions.fullHeight / dimensions.fullWidth < 1.6;
/**
 * In milliseconds, as useLock takes them.
 */
const openingTime = { product: 3000, membership: 1000 };

/** Keeps presses out for a while, since the next screen takes a moment. */
function useLock(): [
  isLocked: boolean,
  setLocked: (isLocked: boolean) => void,
  lock: (time: number) => void,
] {
  const [isLocked, setLocked] = useState(false);
  // Kept in a ref, since a redraw must neither lose the timer nor be caused by it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Reads the ref when the card goes away, so it stops the latest timer and no state is set
  // afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  const lock = (time: number) => {
    setLocked(true);
    // Without this an earlier timer would end the new lock too soon. A lock of 3000 followed one
    // second later by one of 1000 ends two seconds after the first began.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setLocked(false), time);
  };
  // setLocked has no timer of its own: whoever locks through it also has to unlock, unless a
  // running lock does so first.
  return [isLocked, setLocked, lock];
}

/** A product in a list. */
export function HvnProductCard(props: BlockViewProps<HvnCardAttributes>) {
  const { onAction, blockData, blocksViewItemIndex } = props;
  const attributes = props.attributes as HvnCardAttributes;
  const { referrer = {}, horizontal = false, size, __plovistaCustomStyles: styled } = attributes;
  const { width: windowWidth } = useWindowDimensions();
  const pageId = usePageState((state) => state.pageId);
  // How many cards stand side by side is chosen for grids, and not for the rows between them.
  const showSingleProduct = usePageState((state) => !horizontal && state.showSingleProduct === true);
  const showMultipleProducts = usePageState((state) => !horizontal && state.showMultipleProducts === true);
  const [isLocked, setLocked, lock] = useLock();

  const card = useProductListItem({
    attributes: attributes as CardAttributes,
    onAction,
    blockData,
    blocksViewItemIndex,
    swipeNavigationEnabled: true,
  });
  const { gridViewListing, regularPrice, salePrice, imageRatio } = card;
  const product = card.productNode as CardProduct | undefined;
  const kind = kindOf(product);
  const look = { showSingleProduct, showMultipleProducts };
  const pictures = pictureSize(look);
  // NaN when the text is not in rupees. MemberPrice then draws nothing, and the report falls back
  // to the plain value.
  const price = rupeesIn(salePrice);

  // Also given to the carousel and the quick view, which call it without the lock and the report
  // in press.
  const openProduct = () => {
    const { mapping, methodName, params, productsLimit } = attributes.dataSource?.attributes ?? {};
    // Tells the product page which list the card came from, so it is sent along just for rows that
    // have a data source.
    const listDataSource = {
      mapping,
      methodName,
      source: 'shopify',
      params,
      productsLimit,
    } as DataSourceRecord;
    // A missing index becomes NaN, which is not above 0 and so is left out; 0 is left out in the
    // same way. An index of 7 is sent as 7.
    const index = Number(attributes.productIndex);
    return card.onOpenProductDetail({
      swipeNavigationEnabled: true,
      ...(horizontal && attributes.dataSource && { listDataSource }),
      ...(index > 0 && { productInitialIndex: index }),
    });
  };
  // The opening is not waited for, so the lock starts at once and not after the page is ready. The
  // reported price is a whole number with its fraction cut off: 1990.75 would go out as 1990.
  const press = () => {
    void openProduct();
    lock(openingTime.product);
    // Where the shopper reads another currency, the text does not tell what the shop asks.
    const rupees = Math.trunc(Number.isNaN(price) ? card.salePriceValue : price);
    reportSelection({ product, referrer, pageId, price: rupees, index: blocksViewItemIndex });
  };

  // Locks the card before the action is passed on, so that a second tap cannot open the product on
  // top of the membership.
  const openMembership: OnAction = async (action) => {
    lock(openingTime.membership);
    return onAction?.(action);
  };

  // A picture for which sizedPicture gives nothing is dropped, and the others keep their order.
  const imageUrls = toList(product?.images?.edges).flatMap(
    ({ node }) => sizedPicture(node.url, pictures) ?? [],
  );
  // In the frame's options later keys win, so referrer and horizontal with their defaults replace
  // the raw attributes, which may lack them. With showMultipleProducts the card ends after the
  // picture and "Just In". The old price loses its "₹" and reads "2,490" beside "₹1990". The quick
  // view is kept from memberships, gift cards, home visits and the wishlist, as these have no size
  // to choose in a hurry or a place of their own.
  return (
    // What says to a screen reader that the card opens the product is the control around its texts.
    <Pressable
      onPress={press}
      disabled={isLocked}
      accessible={false}
      tabIndex={-1}
      style={[
        cardFrame({ ...look, ...attributes, referrer, windowWidth, isTablet, gridViewListing, horizontal }),
        styled?.container,
      ]}
    >
      <ProductCardImageCarousel
        product={card.product}
        imageUrls={imageUrls}
        imageUrl={sizedPicture(product?.thumbnail_image_url ?? card.imageUrl, pictures)}
        showMultipleProducts={showMultipleProducts}
        showSingleProduct={showSingleProduct}
        isWishlist={referrer.name === 'wishlist'}
        blockTitle={referrer.title}
        onOpenProductDetail={openProduct}
        horizontal={horizontal}
        imageContainerStyle={[pictureFrame({ gridViewListing, imageRatio, size }), styled?.image_container]}
        onAction={onAction}
        disabled={isLocked}
        setDisabled={setLocked}
      />
      {kind.isJustIn && (
        <View style={styles.justIn}>
          <HvnText size={10} color="white">
            Just In
          </HvnText>
        </View>
      )}
      {!showMultipleProducts && (
        <View style={[styles.texts, horizontal && styles.underPicture]}>
          {referrer.name !== 'wishlist' && <Labels kind={kind} onSale={card.onSale} />}
          <Touchable onPress={press} disabled={isLocked} style={styles.opener}>
            <ProductData title={card.title} />
            <PriceData
              regularPrice={CurrencyFormatter(regularPrice ?? '')
                .replace('₹', '')
                .trim()}
              salePrice={rewritePrice(salePrice)}
              salePercentage={card.salePercentage}
              horizontal={horizontal}
              __plovistaCustomStyles={styled}
            />
          </Touchable>
          {hasMemberPrice(kind, referrer, regularPrice) && (
            <MemberPrice price={price} onAction={openMembership} />
          )}
          {!kind.isMembership && !kind.isGiftCard && !kind.isHomeVisit && referrer.name !== 'wishlist' && (
            <QuickViewTrigger
              product={card.product}
              openProduct={openProduct}
              isNarrow={!showSingleProduct}
              isReduced={Boolean(regularPrice?.trim())}
            />
          )}
        </View>
      )}
    </Pressable>
  );
}

/**
 * "Just In" is placed over the picture and takes no room in the column, so cards with and without
 * it stay equally high.
 */
const styles = StyleSheet.create({
  justIn: {
    position: 'absolute',
    top: spacing.small,
    start: 0,
    paddingHorizontal: spacing.small,
    paddingVertical: 3,
    backgroundColor: color.primaryBlack,
  },
  opener: { gap: spacing.mini },
  texts: {
    gap: spacing.mini,
    paddingHorizontal: spacing.small,
    paddingTop: spacing.small,
    paddingBottom: spacing.md,
  },
  // In a row the pictures keep their distance from each other and from the edge of the screen.
  underPicture: { paddingHorizontal: 0 },
});
