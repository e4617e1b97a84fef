/*
 * Small drawings for a menu, made as vectors so that each can take its colour from a prop, white
 * by default. They are hidden from screen readers.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';

interface IconProps {
  color?: string;
}

/** Stands between the entries of a menu and fades out towards its end. */
export function GradientDivider({ color = 'white' }: IconProps) {
  // Gives each divider a gradient id of its own, so that `url(#…)` can't point to the gradient of
  // another divider in a different colour.
  const id = useId();
  return (
    <Svg width="100%" height={1} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={color} />
          <Stop offset="1" stopColor="#D9D9D9" stopOpacity="0" />
        </LinearGradient>
      </Defs>
      {/* A gradient has no size on a line that is perfectly level. */}
      <Path d="M0 0.25H2000V0.75H0Z" fill={`url(#${id})`} />
    </Svg>
  );
}

/**
 * Three centred lines, each shorter by 2 at both ends: from 0.75 to 11.25, 2.75 to 9.25 and 4.75
 * to 7.25, at heights 2, 6 and 10. The 0.75 is half the stroke and leaves room for the round ends.
 */
export const CategoryIcon = ({ color = 'white' }: IconProps) => (
  <Svg width={12} height={12} viewBox="0 0 12 12" aria-hidden>
    {[0, 2, 4].map((inset, index) => (
      <Line
        key={inset}
        x1={inset + 0.75}
        x2={11.25 - inset}
        y1={2 + index * 4}
        y2={2 + index * 4}
        stroke={color}
        strokeWidth={1.5}
        strokeLinecap="round"
      />
    ))}
  </Svg>
);

/**
 * The paths inherit stroke and empty fill from the root; only the small circle sets a fill.
 */
export const CollectionTagIcon = ({ color = 'white' }: IconProps) => (
  <Svg
    width={16}
    height={12}
    viewBox="0 0 16 12"
    fill="none"
    stroke={color}
    strokeLinejoin="round"
    aria-hidden
  >
    <Path d="M.5 1.5V5.6L6 11.1 10.6 6.5 5.1 1H1Z" />
    <Path d="M8 1 13.5 6.5 9 11" strokeLinecap="round" />
    <Circle cx={3} cy={3.5} r={0.6} fill={color} />
  </Svg>
);
