import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { BrandColor, CardStyles } from './cardProps';

interface FullPriceProps {
  regularPrice?: string;
  onSale: boolean;
  /** An empty one hides the price of what is not on sale. */
  priceSale?: unknown;
  brandColor?: BrandColor;
  customStyles: CardStyles;
}

/** What a product cost before, struck out. */
export function FullPrice({ regularPrice, onSale, priceSale, brandColor, customStyles }: FullPriceProps) {
  if (!regularPrice?.trim() || !(onSale || priceSale)) return null;
  return (
    <ThemeText
      size="10"
      color={
        customStyles.offer_price?.color
          ? String(customStyles.offer_price.color)
          : (brandColor?.primary ?? '#4F4F4F')
      }
      style={{ textDecorationLine: 'line-through' }}
    >
      {regularPrice}
    </ThemeText>
  );
}
