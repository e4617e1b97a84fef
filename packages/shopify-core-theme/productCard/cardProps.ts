import type { BlockViewProps } from '@plovista/app/types';
import type { CardAttributes } from '@plovista/shopify/hooks/products/useProductListItem';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

export interface ProductCardAttributes extends CardAttributes {
  wishList?: unknown;
  titleNumberOfLines?: number | string;
  /** Fills its place in the list, whatever `numColumns` says. */
  dynamicColumn?: unknown;
  /** Small labels below the prices. */
  attribute?: { label?: string }[];
  __plovistaCustomStyles?: CardStyles;
}

interface CardStyles {
  sale_badge?: ViewStyle;
  rating_badge?: ViewStyle;
  stock_out_badge?: ViewStyle;
  variantItem?: ViewStyle;
  variantItemSelected?: ViewStyle;
  variantText?: TextStyle;
  stepper?: StepperStyles;
}

export interface StepperStyles {
  initial_button?: { container?: ViewStyle; text?: { color?: string } };
}

export interface ProductCardProps extends BlockViewProps<ProductCardAttributes> {
  /** What there is to press below the prices: "add-cart-button", "grocery-mode" or nothing. */
  addCartButton: string;
}

export type ResizeMode = NonNullable<ImageStyle['resizeMode']>;
