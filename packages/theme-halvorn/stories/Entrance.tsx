import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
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

function useOnScroll(scrollY: Animated.Value, look: () => void): void {
  const onScroll = useEffectEvent(look);
  useEffect(() => {
    const id = scrollY.addListener(() => onScroll());
    return () => scrollY.removeListener(id);
  }, [scrollY]);
}

// What is measured is the frame around what moves, which would else carry itself over the edge again.

/** Fades in and rises as it comes into view. */
export function FadeRise({ scrollY, delay, style, children }: EntranceProps) {
  const frame = useRef<View>(null);
  const [state] = useState(newFadeRise);
  useOnScroll(scrollY, () => handleAnimatedVisibility(frame, state, delay));
  return (
    <View ref={frame} collapsable={false} style={style}>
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
