import type { TextStyle, ViewStyle } from 'react-native';

interface Coloured {
  color?: string;
}

export interface ProductDataStyles {
  in_stock?: Coloured;
  out_of_stock?: Coloured;
  strike_price?: Coloured;
  offer_percent?: Coloured;
  rating_badge?: ViewStyle;
  more_info_icon?: TextStyle;
}

export interface ProductDataAttributes {
  /** Of the product, for views of its reviews. */
  id?: string;
  /** Whether a reduced price opens its details. */
  priceDetailModal?: unknown;
  /** Shows the price before the sale while it is set; "0" is. */
  priceSale?: unknown;
  brandName?: string;
  /** A note beside the stock status, such as "Only 2 left". */
  stockPhrase?: string;
  /** Who sells it. */
  vendorName?: string;
  customStyles?: {
    brandColor?: { primary?: string; secondary?: string };
    reviewBadgeStyle?: ViewStyle;
  };
  __plovistaCustomStyles?: { product_data?: ProductDataStyles };
  average_rating?: unknown;
  reviews_count?: unknown;
}
