import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  handleAnimatedVisibility,
  newFadeRise,
  newZoom,
  useVisibilityAnimation as zoomIntoView,
} from './entrances';

interface EntranceProps {
  /** How far the page is scrolled. */
  scrollY: Animated.Value;
  /** In milliseconds. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Tells on every scroll event how far the page is scrolled. */
export function useOnScroll(scrollY: Animated.Value, look: (offset: number) => void): void {
  const onScroll = useEffectEvent(look);
  useEffect(() => {
    const id = scrollY.addListener(({ value }) => onScroll(value));
    return () => scrollY.removeListener(id);
  }, [scrollY]);
}

// What is measured is the frame around what moves, which would else carry itself over the edge again.

interface FadeRiseProps extends EntranceProps {
  /** What has to be in view, if that is not the element itself. */
  within?: RefObject<View | null>;
  /** Comes in only when the page is scrolled further than the element stands below the top of its section. */
  waitsForPlace?: boolean;
}

/** Fades in and rises as it comes into view. */
export function FadeRise({ scrollY, delay, within, waitsForPlace = false, style, children }: FadeRiseProps) {
  const frame = useRef<View>(null);
  const place = useRef(0);
  const [state] = useState(newFadeRise);
  useOnScroll(scrollY, (offset) => {
    const isDue = state.isVisible || !waitsForPlace || offset > place.current;
    if (isDue) handleAnimatedVisibility(within ?? frame, state, delay);
  });
  return (
    <View
      ref={frame}
      collapsable={false}
      onLayout={({ nativeEvent }) => {
        place.current = nativeEvent.layout.y;
      }}
      style={style}
    >
      <Animated.View style={{ opacity: state.opacity, transform: [{ translateY: state.translateY }] }}>
        {children}
      </Animated.View>
    </View>
  );
}

/** A clipped frame whose picture settles to its size as it comes into view. */
export function ZoomIn({ scrollY, delay, style, children }: EntranceProps) {
  const frame = useRef<View>(null);
  const [state] = useState(newZoom);
  useOnScroll(scrollY, () => zoomIntoView(frame, state, delay));
  return (
    <View ref={frame} collapsable={false} style={[style, styles.clipped]}>
      <Animated.View style={[styles.filling, { transform: [{ scale: state.scale }] }]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  filling: { width: '100%', height: '100%' },
});
