import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

/** A value of an option, such as a size. */
export interface VariationValue {
  id: string;
  variationName: string;
  /** Shown in the name's place where an option has pictures. */
  imageUrl?: string;
}

export interface VariationStyles {
  variation_block?: {
    variation_item_selected_container?: StyleProp<ViewStyle>;
    variation_item_text_selected?: TextStyle;
  };
}
