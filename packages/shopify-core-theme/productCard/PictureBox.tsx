/*
 * Keeps a box of a given shape for a product's picture and lays the picture beneath whatever
 * children stand on it. An option, and then a filter, decide whether the picture is fitted whole
 * or cut to fill the box.
 */
import { photoGround } from '@plovista/app/images/Photo';
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ResizeMode } from './cardProps';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-grid-image-resize-mode': (mode: ResizeMode) => ResizeMode;
  }
}

interface PictureBoxProps {
  uri?: string;
  /** Its height over its width. */
  ratio: number;
  style?: StyleProp<ViewStyle>;
  pictureStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** The picture of a product. It has its size before the picture comes. */
export function PictureBox({ uri, ratio, style, pictureStyle, children }: PictureBoxProps) {
  const isWhole = useOptionAsBoolean('product_list_type');
  // The option gives the mode that the filter starts from; what the filter returns is what is
  // used.
  const resizeMode = useFilter('product-grid-image-resize-mode', isWhole ? 'contain' : 'cover');
  // `ratio` is height over width, but `aspectRatio` is width over height. A ratio of 1.25 becomes
  // 0.8, so a box 200 wide is 250 high.
  return (
    <View style={[styles.box, { aspectRatio: 1 / ratio }, style]}>
      {uri ? (
        <PlovistaImage
          blockName="plovista/product-grid-item"
          source={{ uri }}
          recyclingKey={uri}
          resizeMode={resizeMode}
          style={[StyleSheet.absoluteFill, pictureStyle]}
        />
      ) : null}
      {children}
    </View>
  );
}

/**
 * `space-between` puts the first child at the top and a last one at the bottom. The picture is
 * positioned absolutely and takes no part in that.
 */
const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', justifyContent: 'space-between', backgroundColor: photoGround },
});
