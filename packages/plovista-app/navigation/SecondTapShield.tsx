import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { navigationRef } from './navigationRef';

/** Milliseconds in which somebody who taps twice taps again, and how far from the first tap, in points. */
const secondTap = { time: 300, reach: 32 };

/** A screen that opens later than this after a tap, in milliseconds, was not opened by it. */
const patience = 1000;

/**
 * When another screen comes to the front, the place that was tapped is covered for a moment: the second tap of two would
 * else hit what stands there on the new screen.
 */
export function SecondTapShield({ children }: PropsWithChildren) {
  const lastTap = useRef({ x: 0, y: 0, at: 0 });
  const [place, setPlace] = useState<{ left: number; top: number }>();

  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        const { x, y, at } = lastTap.current;
        if (Date.now() - at < patience) setPlace({ left: x - secondTap.reach, top: y - secondTap.reach });
      }),
    [],
  );
  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), secondTap.time);
    return () => clearTimeout(timer);
  }, [place]);

  const noteTap = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    lastTap.current = { x, y, at: Date.now() };
    return false;
  };
  return (
    <View style={styles.app} onStartShouldSetResponderCapture={noteTap}>
      {children}
      {place && <View style={[styles.shield, place]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  shield: { position: 'absolute', zIndex: 1000, width: 2 * secondTap.reach, height: 2 * secondTap.reach },
});
