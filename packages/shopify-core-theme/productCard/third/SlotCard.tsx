import { useTranslate } from '@plovista/app/theme/translations';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardFrame, CardOpener } from '../CardFrame';
import type { ProductCardProps } from '../cardProps';
import { pictureSize, useStripWidth } from '../floatingCard';
import { PictureBox } from '../PictureBox';
import { PriceData } from './PriceData';
import { ProductData } from './ProductData';

/** What the card shows of its product. */
interface CardFigures {
  title?: string;
  imageUrl?: string;
  /** The picture's height over its width. */
  imageRatio: number;
  salePrice: string;
  regularPrice?: string;
  onSale: boolean;
  salePercentage?: string | null;
  show_last_few_remaining?: unknown;
  last_few_remaining_text?: string;
}

interface SlotCardProps {
  attributes: ProductCardProps['attributes'];
  card: CardFigures;
  inStock: boolean;
  /** What it says of a product that is sold out. */
  outOfStockText?: string;
  onPress?: () => void;
  /** Stands over the picture. */
  overlay: ReactNode;
  aboveTitle?: ReactNode;
  belowPrices?: ReactNode;
  /** What there is to press below all of it. */
  children?: ReactNode;
}

/** A card with places for blocks around the picture and the name of its product. */
export function SlotCard({
  attributes,
  card,
  inStock,
  outOfStockText = 'Out of Stock',
  onPress,
  overlay,
  aboveTitle,
  belowPrices,
  children,
}: SlotCardProps) {
  const { brandColor, __plovistaCustomStyles: customStyles = {} } = attributes;
  const stripWidth = useStripWidth();
  const translate = useTranslate();
  const sizes = pictureSize(attributes, card.imageRatio);
  const label = [
    card.title,
    card.salePrice,
    card.onSale && card.regularPrice,
    !inStock && translate(outOfStockText),
  ];
  return (
    <CardFrame attributes={attributes} stripWidth={stripWidth} onPress={onPress}>
      <View style={customStyles.container}>
        <CardOpener label={label} onPress={onPress}>
          <PictureBox
            uri={card.imageUrl}
            ratio={card.imageRatio}
            style={[sizes, customStyles.image_container]}
            pictureStyle={customStyles.product_image}
          />
          {aboveTitle}
          <ProductData
            {...card}
            in_stock={inStock}
            outOfStockText={outOfStockText}
            brandColor={brandColor}
            __plovistaCustomStyles={customStyles}
          />
          <PriceData {...card} brandColor={brandColor} __plovistaCustomStyles={customStyles} />
          {belowPrices}
        </CardOpener>
        <View style={styles.overlay} pointerEvents="box-none">
          <View
            style={[styles.picture, { aspectRatio: 1 / card.imageRatio }, sizes]}
            pointerEvents="box-none"
          >
            {overlay}
          </View>
        </View>
      </View>
      {children}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  picture: { width: '100%' },
});
