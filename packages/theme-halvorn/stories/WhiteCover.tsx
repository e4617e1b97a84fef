/*
 * Measures its frame, then checks after layout and as the page scrolls whether that frame is in
 * view, and slides the white sheet down by the frame's height, or back up. The frame itself stays
 * still, so the sheet's movement doesn't alter what is measured.
 */
import { useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { useOnScroll } from './Entrance';
import { getWhiteOverlayAnimation, newOverlayReveal } from './entrances';

/** Fills the clipped frame of a picture, and slides off as that comes into view: at once if it is there already. */
export function WhiteCover({ scrollY }: { scrollY: Animated.Value }) {
  const frame = useRef<View>(null);
  // Zero until the first layout, and `look` does nothing until then: a slide of 0 would be noted
  // as done and leave the sheet where it lies.
  const height = useRef(0);
  // Made once and changed in place, so a slide needs no new render.
  const [state] = useState(newOverlayReveal);
  const look = () => {
    if (height.current) getWhiteOverlayAnimation(frame, state, height.current);
  };
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    height.current = nativeEvent.layout.height;
    look();
  };
  useOnScroll(scrollY, look);
  return (
    <View
      ref={frame}
      collapsable={false}
      pointerEvents="none"
      onLayout={measure}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View style={[styles.cover, { transform: [{ translateY: state.overlayTranslateY }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { width: '100%', height: '100%', backgroundColor: HvnStyleTokens.color.white },
});
