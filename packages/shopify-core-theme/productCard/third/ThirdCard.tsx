import { useTranslate } from '@plovista/app/theme/translations';
import { useProductVariations } from '@plovista/shopify/hooks/options/useProductVariations';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { StyleSheet, View } from 'react-native';
import { CardFrame, CardOpener } from '../CardFrame';
import type { ProductCardProps } from '../cardProps';
import { pictureSize, useStripWidth } from '../floatingCard';
import { PictureBox } from '../PictureBox';
import { ProductGridCtaButton } from '../ProductGridCtaButton';
import { BottomRight } from './BottomRight';
import { InnerBlocks } from './InnerBlocks';
import { PriceData } from './PriceData';
import { ProductData } from './ProductData';

/** A card with places for blocks in the upper corners of its picture. */
export function ThirdCard({ innerBlocks = [], BlockItem, ...props }: ProductCardProps) {
  const { attributes, addCartButton, onAction, blockData } = props;
  const { brandColor, __plovistaCustomStyles: customStyles = {} } = attributes;
  const card = useProductListItem(props);
  const { variant } = useProductVariations(props);
  const { isSaved, toggleWishList } = useProductWishList(props);
  const stripWidth = useStripWidth();
  const translate = useTranslate();
  const open = () => void card.openProduct();
  const inStock = !card.outOfStock;
  const sizes = pictureSize(attributes, card.imageRatio);

  return (
    <CardFrame attributes={attributes} stripWidth={stripWidth} onPress={open}>
      <View style={customStyles.container}>
        <CardOpener
          label={[
            card.title,
            card.salePrice,
            card.onSale && card.regularPrice,
            !inStock && translate('Out of Stock'),
          ]}
          onPress={open}
        >
          <PictureBox
            uri={card.imageUrl}
            ratio={card.imageRatio}
            style={[sizes, customStyles.image_container]}
            pictureStyle={customStyles.product_image}
          />
          <ProductData
            {...card}
            in_stock={inStock}
            brandColor={brandColor}
            __plovistaCustomStyles={customStyles}
          />
          <PriceData {...card} brandColor={brandColor} __plovistaCustomStyles={customStyles} />
        </CardOpener>
        <View style={styles.overlay} pointerEvents="box-none">
          <View
            style={[styles.picture, { aspectRatio: 1 / card.imageRatio }, sizes]}
            pointerEvents="box-none"
          >
            <InnerBlocks
              innerBlocks={innerBlocks}
              BlockItem={BlockItem}
              blockData={blockData}
              onAction={onAction}
            />
            <BottomRight
              blockData={blockData}
              onAction={onAction}
              wishList={attributes.wishList}
              md={16}
              __plovistaCustomStyles={customStyles}
            />
          </View>
        </View>
      </View>
      {!card.isDisablePurchase && (
        <View style={styles.cta}>
          <ProductGridCtaButton
            {...card}
            addCartButtonType={addCartButton}
            showVariations={false}
            inStock={inStock}
            variant={variant}
            isSaved={isSaved}
            toggleWishList={toggleWishList}
            customStyles={customStyles.stepper}
            buttonStyle={{ borderRadius: 0 }}
          />
        </View>
      )}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  picture: { width: '100%' },
  // Side by side, whatever stands above them.
  cta: { marginTop: 'auto', paddingTop: 8 },
});
