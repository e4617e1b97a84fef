/*
 * Draws a product in a list: picture and texts that open it, and beneath them a slot, labels,
 * variant chips and a button for the cart. `useCardState` joins the state of the product to that
 * of its variations and picks whose figures count. Picture, prices and the button's stock are read
 * from that pick, so they change together when another variant is chosen. The heart and the cart
 * button each get the wish list state from the same hook.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { useFilter } from '@plovista/core/hooks/drawing';
import { toList } from '@plovista/core/template/toList';
import { SlotBlock } from '@plovista/shopify/blocks/SlotBlock';
import { useProductVariations } from '@plovista/shopify/hooks/options/useProductVariations';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { Badge } from '@plovista/ui/rows/Badge';
import { StyleSheet, View } from 'react-native';
import { CardFrame, CardOpener } from './CardFrame';
import { CardPicture } from './CardPicture';
import { CardTexts, vendorHeight } from './CardTexts';
import type { ProductCardProps } from './cardProps';
import { HeartButton } from './HeartButton';
import { NoReviews } from './NoReviews';
import { ProductGridCtaButton } from './ProductGridCtaButton';
import { RatingBadge } from './RatingBadge';
import { VariantChips } from './VariantChips';

/** Where the shopper chooses a variant on the card, its figures are those of that variant. */
function useCardState(props: ProductCardProps) {
  const card = useProductListItem(props);
  const variations = useProductVariations(props);
  const hasButton = ['add-cart-button', 'grocery-mode'].includes(props.addCartButton);
  // Choosing needs a button that can act on the choice. Without one, the card keeps the product's
  // own figures, even if `showVariations` is set.
  const isChoosing = hasButton && card.showVariations;
  // Both branches give the same names, so the drawing need not know which one it got. `=== true`
  // makes a variant not yet chosen count as out of stock.
  const figures = isChoosing
    ? {
        imageUrl: variations.imageUrl,
        onSale: variations.onSale,
        salePercentage: variations.salePercentage,
        salePrice: variations.salePriceWithCurrency,
        regularPrice: variations.regularPriceWithCurrency,
        inStock: variations.chosenVariant?.node.availableForSale === true,
      }
    : { ...card, inStock: !card.outOfStock };
  return { card, variations, hasButton, isChoosing, figures };
}

/** A product in a list: its picture, its name and what it costs. */
export function ProductCard(props: ProductCardProps) {
  const { attributes, addCartButton, onAction } = props;
  const { card, variations, hasButton, isChoosing, figures } = useCardState(props);
  const { isSaved, toggleWishList } = useProductWishList(props);
  const translate = useTranslate();
  const Reviews = useFilter('plovista-product-grid-reviews', NoReviews);
  // Given to the frame and to the opener, so a press beside the texts opens the product too.
  const open = () => void card.openProduct();

  // The empty default lets the styles below be looked up without a check.
  const { __plovistaCustomStyles: customStyles = {} } = attributes;
  // Nothing but a real `true` shows the heart; the text "true" does not.
  const hasHeart = attributes.wishList === true;
  // Speaks of the product as a whole, not of the chosen variant. With one variant gone and others
  // left, the button changes but this badge stays away. A product that can be ordered ahead does
  // not get it either.
  const isSoldOut = card.outOfStock && !card.preOrderEnabled;
  const vendor = card.showVendorName ? card.vendorName : undefined;
  // Left undefined when there is no sale, so the old price is neither drawn nor read out.
  const fullPrice = figures.onSale ? figures.regularPrice : undefined;
  // Read out in this order; `CardOpener` drops the empty entries. A title "Mug" at "$10", down
  // from "$12", is read as "Mug, $10, $12".
  const label = [card.title, figures.salePrice, fullPrice, isSoldOut && translate('Out of Stock')];

  // The heart is laid over `CardOpener` and not put inside it, so that it stays a button of its
  // own. Its overlay lets presses through to the picture, and an empty view with the picture's
  // ratio pushes the heart down to the texts. A `titleNumberOfLines` of 0, or one that cannot be
  // read, becomes undefined and shows the whole title. The cart button gets the chosen variant for
  // a variable product, and `variations.variant` for others.
  return (
    <CardFrame attributes={attributes} stripWidth={card.containerWidth} onPress={open}>
      <View>
        <CardOpener label={label} onPress={open}>
          <CardPicture
            uri={figures.imageUrl}
            ratio={card.imageRatio}
            product={card.product}
            footer={
              isSoldOut && (
                <Badge
                  full
                  text="Out of Stock"
                  color="#DC2626"
                  customStyles={{ containerStyle: [styles.soldOut, customStyles.stock_out_badge] }}
                />
              )
            }
          >
            {figures.onSale && figures.salePercentage ? (
              <Badge
                text={`${figures.salePercentage} OFF`}
                color="#2FA478"
                customStyles={{ containerStyle: customStyles.sale_badge }}
              />
            ) : null}
            <RatingBadge rating={card.average_rating} style={customStyles.rating_badge} />
            <Reviews attributes={attributes} />
          </CardPicture>
          <CardTexts
            title={card.title}
            titleLines={Number.parseFloat(String(attributes.titleNumberOfLines)) || undefined}
            hasHeart={hasHeart}
            vendor={vendor}
            price={figures.salePrice}
            fullPrice={fullPrice}
          />
        </CardOpener>
        {hasHeart && (
          <View style={styles.overlay} pointerEvents="box-none">
            <View style={{ aspectRatio: 1 / card.imageRatio }} pointerEvents="none" />
            <HeartButton
              product={card.product}
              onAction={onAction}
              style={[styles.heart, Boolean(vendor) && styles.belowVendor]}
            />
          </View>
        )}
      </View>
      <SlotBlock {...props} slotId="grid-item-below-price" />
      <Labels labels={toList(attributes.attribute)} />
      {isChoosing && <VariantChips {...variations} customStyles={customStyles} />}
      {hasButton && !card.isDisablePurchase && (
        <View style={styles.cta}>
          <ProductGridCtaButton
            {...card}
            addCartButtonType={addCartButton}
            showVariations={isChoosing}
            inStock={figures.inStock}
            variant={card.productType === 'variable' ? variations.chosenVariant : variations.variant}
            isSaved={isSaved}
            toggleWishList={toggleWishList}
            customStyles={customStyles.stepper}
          />
        </View>
      )}
    </CardFrame>
  );
}

/**
 * An empty list draws nothing, not even the row with its margin. Labels may repeat, so the index
 * is the key.
 */
const Labels = ({ labels }: { labels: { label?: string }[] }) =>
  labels.length > 0 && (
    <View style={styles.labels}>
      {labels.map(({ label }, index) => (
        <Badge key={index} text={label} color="#4B5563" />
      ))}
    </View>
  );

/**
 * `belowVendor` comes after `heart` in the style list and replaces its margin: 8 + 18 = 26. That
 * is where the title starts below a vendor, whose own margins of 8 and -8 cancel out. Change these
 * together with the margins in `CardTexts`.
 */
const styles = StyleSheet.create({
  soldOut: { borderRadius: 0, paddingVertical: 4 },
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  heart: { alignSelf: 'flex-end', marginTop: 8 },
  belowVendor: { marginTop: 8 + vendorHeight },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 6 },
  // Side by side, whatever stands above them.
  cta: { marginTop: 'auto', paddingTop: 8 },
});
