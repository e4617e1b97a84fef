/*
 * Draws a product card with badges on its picture, notes, title and prices below, and round
 * buttons across the picture's edge. One call of useProductListItem supplies the product's data
 * and actions, and its result goes to the texts as well as to FloatingButtons. The block's
 * attributes can override the scarcity note and the styles. The buttons are siblings of
 * CardOpener, drawn after it, so they lie on top and take their own presses instead of opening the
 * product.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { useFilter } from '@plovista/core/hooks/drawing';
import { isTrue } from '@plovista/core/switches';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../../text/StartText';
import { CardFrame, CardOpener } from '../CardFrame';
import type { ProductCardProps } from '../cardProps';
import { FullPrice } from '../FullPrice';
import { pictureSize, useStripWidth } from '../floatingCard';
import { NoReviews } from '../NoReviews';
import { Notes } from '../Notes';
import { PictureBox } from '../PictureBox';
import { RatingBadge } from '../RatingBadge';
import { FloatingButtons, reachBelow } from './FloatingButtons';
import { MembersPrice } from './MembersPrice';

/** A card whose buttons float on the edge of its picture. */
export function SecondCard(props: ProductCardProps) {
  const { attributes } = props;
  // The default replaces a missing priceSale only; null is passed on as it is.
  const { new_product, bestSeller, specialPrice, brandColor, priceSale = '0' } = attributes;
  const { __plovistaCustomStyles: customStyles = {} } = attributes;
  const card = useProductListItem(props);
  // An attribute wins whenever it is set, even to false; what the shop knows fills in only where
  // it is undefined. The same goes for the text below.
  const { show_last_few_remaining: isScarce = card.show_last_few_remaining } = attributes;
  const { last_few_remaining_text: scarcity = card.last_few_remaining_text } = attributes;
  // Called even when stripWidth is given, since a hook may not depend on a condition.
  const usualWidth = useStripWidth();
  const translate = useTranslate();
  const { text } = useStyles().theme.colors;
  // The filter yields a component, and the capital letter makes JSX treat it as one. NoReviews
  // stands in until a plugin supplies another.
  const Reviews = useFilter('plovista-product-grid-reviews', NoReviews);
  const open = () => void card.openProduct();
  // Either the untranslated text or false. The opener's label translates it, while Notes receives
  // it as it stands.
  const isSoldOut = card.outOfStock && 'Out of Stock';
  // Goes to the real picture and to the layer under the buttons, so both shrink alike. imageRatio
  // is height over width: at 1.25 the layer's aspectRatio is 0.8, and a small card gets a height
  // of 80 × 1.25 = 100 instead.
  const sizes = pictureSize(attributes, card.imageRatio);

  // A titleNumberOfLines of '2' becomes 2; a missing one parses to NaN and, like '0', ends as
  // undefined, so no limit is passed.
  return (
    <CardFrame attributes={attributes} stripWidth={props.stripWidth ?? usualWidth} onPress={open}>
      <View style={customStyles.container}>
        <CardOpener
          label={[
            card.title,
            card.salePrice,
            card.onSale && card.regularPrice,
            isSoldOut && translate(isSoldOut),
          ]}
          onPress={open}
        >
          <PictureBox
            uri={card.imageUrl}
            ratio={card.imageRatio}
            style={[sizes, customStyles.image_container]}
            pictureStyle={customStyles.product_image}
          >
            <View style={styles.badges}>
              <RatingBadge rating={card.average_rating} style={customStyles.rating_badge} />
              <Reviews attributes={attributes} />
              <Badge
                text={bestSeller?.value}
                color="#4F4F4F"
                customStyles={{ containerStyle: customStyles.bestseller_badge }}
              />
            </View>
          </PictureBox>
          <View style={styles.texts}>
            <Notes
              brandColor={brandColor}
              notes={[
                [new_product?.value, customStyles.new_product_text],
                [isTrue(isScarce) && scarcity, customStyles.last_few_remaining_text],
                [isSoldOut, customStyles.out_of_stock_text],
              ]}
            />
            <StartText
              color={text}
              numberOfLines={Number.parseFloat(String(attributes.titleNumberOfLines)) || undefined}
              style={customStyles.product_title}
            >
              {card.title}
            </StartText>
            <View style={[styles.prices, customStyles.price_data_container]}>
              <ThemeText fontFamily="bold" color={text} style={customStyles.sale_price}>
                {card.salePrice}
              </ThemeText>
              <FullPrice
                {...card}
                priceSale={priceSale}
                brandColor={brandColor}
                customStyles={customStyles}
              />
              {card.onSale && card.salePercentage ? (
                <Badge
                  text={card.salePercentage}
                  customStyles={{ containerStyle: customStyles.sale_badge }}
                />
              ) : null}
            </View>
            <MembersPrice price={specialPrice} />
          </View>
        </CardOpener>
        <FloatingButtons
          {...props}
          card={card}
          pictureStyle={[{ aspectRatio: 1 / card.imageRatio }, sizes]}
        />
      </View>
    </CardFrame>
  );
}

/**
 * The texts start 16 points below the picture: 12 for the part of the buttons that hangs over, and
 * 4 of air.
 */
const styles = StyleSheet.create({
  badges: { alignItems: 'flex-start', gap: 4, padding: 8 },
  texts: { gap: 3, marginTop: reachBelow + 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
});
