import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

/** The colour of the programme. */
export const gold = '#DAC4A8';

interface FadeProps {
  from: string;
  /** Without it the colour fades away. */
  to?: string;
  isSideways?: boolean;
}

/** Fills what it stands in, from one colour to another. */
export function Fade({ from, to, isSideways = false }: FadeProps) {
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2={isSideways ? '1' : '0'} y2={isSideways ? '0' : '1'}>
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to ?? from} stopOpacity={to ? 1 : 0} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
