/*
 * Turns the flat box attributes of a block into one view style, filling in a default for each that
 * is missing.
 */
import type { ViewStyle } from 'react-native';

/** The attributes with which page authors style the box of a block. */
export interface BoxAttributes {
  paddingLeft?: number;
  paddingRight?: number;
  paddingTop?: number;
  paddingBottom?: number;
  marginLeft?: number;
  marginRight?: number;
  marginTop?: number;
  marginBottom?: number;
  /**
   * White when missing, so a box that should let its background through must say 'transparent'.
   */
  bgColor?: string;
  borderWidth?: number;
  borderColor?: string;
  borderTopLeftRadius?: number;
  borderTopRightRadius?: number;
  borderBottomLeftRadius?: number;
  borderBottomRightRadius?: number;
  /** Laid over the rest. */
  advancedStyle?: ViewStyle;
}

/**
 * Defaults replace undefined only; a null passes through. `{ paddingTop: 8 }` gives 8 at the top
 * and 0 on the other sides. `advancedStyle` is left out, so callers apply it themselves.
 */
export const boxStyle = ({
  paddingLeft = 0,
  paddingRight = 0,
  paddingTop = 0,
  paddingBottom = 0,
  marginLeft = 0,
  marginRight = 0,
  marginTop = 0,
  marginBottom = 0,
  bgColor = '#fff',
  borderWidth = 0,
  borderColor = '#000',
  borderTopLeftRadius = 0,
  borderTopRightRadius = 0,
  borderBottomLeftRadius = 0,
  borderBottomRightRadius = 0,
}: BoxAttributes): ViewStyle => ({
  paddingLeft,
  paddingRight,
  paddingTop,
  paddingBottom,
  marginLeft,
  marginRight,
  marginTop,
  marginBottom,
  backgroundColor: bgColor,
  borderWidth,
  borderColor,
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
  overflow: 'hidden',
});
