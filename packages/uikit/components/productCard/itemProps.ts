import type { BlockViewProps } from '@plovista/app/types';
import type { CardStyles, ProductCardAttributes } from '@plovista/core-theme/productCard/cardProps';
import type { TextStyle, ViewStyle } from 'react-native';
import type { AddButtonStyles } from '../../stepper/AddButton';

interface ItemStyles extends CardStyles {
  content_container?: ViewStyle;
  top_left_block_container?: ViewStyle;
  button?: ViewStyle;
  brand_name?: TextStyle;
  attributes_container?: ViewStyle;
  attributes_badge?: ViewStyle;
  stepper_container?: ViewStyle;
  stepper_initial_button?: AddButtonStyles;
}

export interface ProductItemAttributes extends ProductCardAttributes {
  /** Lets the shopper put the product into the bag here. By default, the shop's option `grocery_mode` says so. */
  groceryMode?: unknown;
  /** The first design has a small button for that on the picture. */
  easyAddCart?: unknown;
  /** Or a wide one below the card. */
  addtocartButton?: unknown;
  brandName?: string;
  /** How many of the second design a strip shows at a time. */
  numberOfItemsToShowInScroller?: number | string;
  __plovistaCustomStyles?: ItemStyles;
}

/** The product itself, for the third design, which asks nobody else. */
export interface OlderProduct {
  id?: string;
  uri?: string;
  /** The picture's size. */
  thumbnail_meta?: { width?: number; height?: number };
  title?: string;
  salePrice?: string;
  /** What it cost before. */
  regularPrice?: string;
  onSale?: boolean;
  salePercentage?: string;
  in_stock?: unknown;
  /** "variable" where there are variants to choose from. */
  productType?: string;
  cartQuantity?: number;
  /** By the product's id. */
  cartCountMaps?: Record<string, number>;
  savedItemIds?: Record<string, unknown>;
}

export interface ProductItemProps extends BlockViewProps<ProductItemAttributes & OlderProduct> {
  /** The product's record in its older shape. */
  data?: unknown;
}
