import { useTranslate } from '@plovista/app/theme/translations';
import { useFilter } from '@plovista/core/hooks/drawing';
import { entriesOf } from '@plovista/core/template/toList';
import { CardFrame, CardOpener } from '@plovista/core-theme/productCard/CardFrame';
import { FullPrice } from '@plovista/core-theme/productCard/FullPrice';
import { NoReviews } from '@plovista/core-theme/productCard/NoReviews';
import { PictureBox } from '@plovista/core-theme/productCard/PictureBox';
import { RatingBadge } from '@plovista/core-theme/productCard/RatingBadge';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Badge } from '../../badge/Badge';
import { BuyControl } from './BuyControl';
import type { ProductItemProps } from './itemProps';
import { PictureButtons } from './PictureButtons';

/** How high the picture is. A strip shows all of them equally wide. */
function pictureHeight({ size, gridViewListing }: ProductItemProps['attributes'], ratio: number): ViewStyle {
  const width = size === 'sm' ? 80 : gridViewListing ? 186 : 180;
  return { aspectRatio: undefined, height: ratio * width };
}

/** The first design: a card in a frame, from which the product can be bought. */
export function BorderedCard(props: ProductItemProps) {
  const { attributes, clientId = '', onAction } = props;
  const { brandName, titleNumberOfLines, priceSale = '0' } = attributes;
  const { __plovistaCustomStyles: custom = {} } = attributes;
  const card = useProductListItem(props);
  const { color, spacing } = usePvThemeState();
  const translate = useTranslate();
  const Reviews = useFilter('plovista-product-grid-reviews', NoReviews);
  const open = () => void card.openProduct();
  const { outOfStock, onSale, title, salePrice, regularPrice } = card;
  const sizes = pictureHeight(attributes, card.imageRatio);
  const label = [title, salePrice, onSale && regularPrice, outOfStock && translate('Out of Stock')];
  return (
    <CardFrame attributes={attributes} stripWidth={attributes.size === 'sm' ? 100 : 180} onPress={open}>
      <View style={[styles.card, { borderColor: color.light }, custom.container]}>
        <CardOpener label={label} onPress={open}>
          <PictureBox
            uri={card.imageUrl}
            ratio={card.imageRatio}
            style={[sizes, custom.image_container]}
            pictureStyle={custom.product_image}
          >
            <View style={[styles.badges, custom.top_left_block_container]}>
              <Badge
                text={onSale && card.salePercentage ? `${card.salePercentage} OFF` : ''}
                status="success"
                style={custom.sale_badge}
              />
              <RatingBadge rating={card.average_rating} style={custom.rating_badge} />
              <Reviews attributes={attributes} />
            </View>
            <Badge
              text={outOfStock && 'Out of Stock'}
              status="danger"
              full
              style={[styles.soldOut, custom.stock_out_badge]}
            />
          </PictureBox>
          <View style={[styles.texts, { padding: spacing.small }, custom.content_container]}>
            {brandName ? (
              <PlovistaText category="highlighter1" status="demiDark" style={custom.brand_name}>
                {brandName}
              </PlovistaText>
            ) : null}
            <PlovistaText
              category="pageSubHeading"
              testId={`${clientId}-product-name`}
              numberOfLines={Number.parseFloat(String(titleNumberOfLines)) || undefined}
              style={custom.product_title}
            >
              {title}
            </PlovistaText>
            <View style={[styles.line, custom.price_data_container]}>
              <PlovistaText category="bodyParagraphBold" style={custom.sale_price}>
                {salePrice}
              </PlovistaText>
              <FullPrice
                regularPrice={regularPrice}
                onSale={onSale}
                priceSale={priceSale}
                brandColor={{ primary: color.success }}
                customStyles={custom}
              />
            </View>
            <View style={[styles.line, custom.attributes_container]}>
              {entriesOf(attributes.attribute).map((entry, index) => (
                <Badge key={index} text={entry.label} status="demiDark" style={custom.attributes_badge} />
              ))}
            </View>
          </View>
        </CardOpener>
        <PictureButtons attributes={attributes} onAction={onAction} card={card} style={sizes} />
        <BuyControl {...props} card={card} />
      </View>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  badges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, padding: 6 },
  soldOut: { borderRadius: 0 },
  texts: { gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 4 },
});
