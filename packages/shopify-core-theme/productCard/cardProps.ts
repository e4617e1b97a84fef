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
  /** "sm" makes the picture small. */
  size?: string;
  priceSale?: unknown;
  /** What members pay. */
  specialPrice?: string;
  new_product?: Note;
  bestSeller?: Note;
  brandColor?: BrandColor;
  /** What the second card says of its stock, in place of what the shop knows. */
  show_last_few_remaining?: unknown;
  last_few_remaining_text?: string;
  __plovistaCustomStyles?: CardStyles;
}

interface Note {
  value?: string;
}

export interface BrandColor {
  /** Of the price before. */
  primary?: string;
  /** Of small notes. */
  secondary?: string;
}

export interface CardStyles {
  sale_badge?: ViewStyle;
  rating_badge?: ViewStyle;
  stock_out_badge?: ViewStyle;
  variantItem?: ViewStyle;
  variantItemSelected?: ViewStyle;
  variantText?: TextStyle;
  stepper?: StepperStyles;
  container?: ViewStyle;
  image_container?: ViewStyle;
  product_image?: ImageStyle;
  bestseller_badge?: ViewStyle;
  overlay_container?: ViewStyle;
  wish_list_icon_container?: ViewStyle;
  wish_list_icon?: TextStyle;
  add_icon_container?: ViewStyle;
  add_icon?: TextStyle;
  new_product_text?: TextStyle;
  last_few_remaining_text?: TextStyle;
  out_of_stock_text?: TextStyle;
  product_title?: TextStyle;
  price_data_container?: ViewStyle;
  sale_price?: TextStyle;
  offer_price?: TextStyle;
}

export interface StepperStyles {
  initial_button?: { container?: ViewStyle; text?: { color?: string } };
}

export interface ProductCardProps extends BlockViewProps<ProductCardAttributes> {
  /** What there is to press below the prices: "add-cart-button", "grocery-mode" or nothing. */
  addCartButton: string;
  /** How wide the second card is in a strip, where that is not for the screen to say. */
  stripWidth?: number;
}

export type ResizeMode = NonNullable<ImageStyle['resizeMode']>;
