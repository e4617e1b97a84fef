/*
 * Puts a heart button in the lower end corner of a picture when wishList is switched on, and
 * otherwise draws nothing. The parent has to be the picture's box, as the button is placed
 * absolutely.
 */
import type { OnAction } from '@plovista/app/types';
import { isTrueOrOne } from '@plovista/core/switches';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CardStyles } from '../cardProps';
import { HeartButton } from '../HeartButton';

interface BottomRightProps {
  blockData: unknown;
  onAction?: OnAction;
  wishList?: unknown;
  /** The size of the icon. */
  md?: number;
  /**
   * Applied over the corner's place, so a bottom given here replaces the 8;
   * wish_list_icon_container comes last and overrides both.
   */
  styles?: StyleProp<ViewStyle>;
  __plovistaCustomStyles?: CardStyles;
}

/** Saves a product, from the lower corner of its picture. */
export const BottomRight = ({ wishList, md, styles, __plovistaCustomStyles, ...product }: BottomRightProps) =>
  isTrueOrOne(wishList) && (
    <HeartButton
      product={product.blockData}
      onAction={product.onAction}
      size={md}
      discSize={34}
      colors={['#1B1B1B', '#4F4F4F']}
      style={[looks.corner, styles, __plovistaCustomStyles?.wish_list_icon_container]}
    />
  );

const looks = StyleSheet.create({ corner: { position: 'absolute', bottom: 8, end: 8 } });
