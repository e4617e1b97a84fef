/*
 * Shows one picture of the gallery as a button, with a spinner over a plain ground until the image
 * has loaded or failed.
 */
import { photoGround } from '@plovista/app/images/Photo';
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ResizeMode } from '../../productCard/cardProps';

interface PictureSlideProps {
  /**
   * Missing for a medium that can't be shown. The slide is then an empty view, so the page still
   * counts among the others.
   */
  uri?: string;
  label: string;
  resizeMode: ResizeMode;
  onPress: () => void;
}

/** A picture that opens full-screen. */
export function PictureSlide({ uri, label, resizeMode, onPress }: PictureSlideProps) {
  // Ends on an error as well as on a load, or a broken picture would spin for ever. The hook has
  // to stand before the early return, as hooks must run in the same order on every render.
  const [isLoading, setIsLoading] = useState(true);
  if (!uri) return <View />;
  return (
    <AppTouchable
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.slide, isLoading && styles.ground]}
    >
      {isLoading && <ActivityIndicator color="#A9AEB7" />}
      <PlovistaImage
        blockName="plovista/product-image"
        source={{ uri }}
        resizeMode={resizeMode}
        onLoad={() => setIsLoading(false)}
        onError={() => setIsLoading(false)}
        style={StyleSheet.absoluteFill}
      />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, justifyContent: 'center' },
  ground: { backgroundColor: photoGround },
});
