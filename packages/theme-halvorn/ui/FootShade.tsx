import { type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

interface FootShadeProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Darkens the foot of the picture that it stands on, so that light texts can be read there. */
export function FootShade({ style, children }: FootShadeProps) {
  const id = useId();
  return (
    <View style={[styles.foot, style]}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="black" stopOpacity="0" />
            <Stop offset="1" stopColor="black" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ foot: { position: 'absolute', bottom: 0, start: 0, end: 0 } });
