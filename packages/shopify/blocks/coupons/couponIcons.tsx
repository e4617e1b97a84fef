/*
 * Draws two coupon icons as vectors whose fixed viewBox lets them scale to any width and height.
 * Other props are spread last, so a caller can override even aria-hidden. A given colour replaces
 * both greens of PercentageIcon, but in CouponIcon it fills the ticket only and the percent sign
 * stays white.
 */
import Svg, { Circle, G, Path, type SvgProps } from 'react-native-svg';

interface CouponIconProps extends SvgProps {
  /** Draws every part in this colour. */
  color?: string;
}

const green = '#30A479';
const darkGreen = '#1D984F';

/** A rim of twelve waves. */
const rim = Array.from({ length: 12 }, (_, wave) => {
  // Wave 0 ends at 30 degrees, at 21.25 4.67, and wave 11 at 360 degrees, back at the path's start
  // of 15 3. Neighbouring ends lie about 6.47 apart, so the arc radius of 3.4 just exceeds half
  // that distance; a smaller one would be scaled up by SVG.
  const angle = ((wave + 1) * Math.PI) / 6;
  const x = (15 + 12.5 * Math.sin(angle)).toFixed(2);
  const y = (15.5 - 12.5 * Math.cos(angle)).toFixed(2);
  return `A3.4 3.4 0 0 1 ${x} ${y}`;
}).join('');

/** A seal with a percent sign. */
export const PercentageIcon = ({ width = 30, height = 31, color, ...props }: CouponIconProps) => (
  <Svg viewBox="0 0 30 31" width={width} height={height} aria-hidden {...props}>
    <Path
      d={`M15 3${rim}Z`}
      fill={color ?? green}
      fillOpacity={0.15}
      stroke={color ?? green}
      strokeWidth={1.5}
    />
    <G fill="none" stroke={color ?? darkGreen} strokeWidth={1.8} strokeLinecap="round">
      <Path d="M19.500 11l-9 9" />
      <Circle cx={11.5} cy={12} r={1.8} />
      <Circle cx={18.5} cy={19} r={1.8} />
    </G>
  </Svg>
);

/** A ticket with a notch at each end and a percent sign. */
export const CouponIcon = ({ width = 32, height = 26, color = green, ...props }: CouponIconProps) => (
  <Svg viewBox="0 0 32 26" width={width} height={height} aria-hidden {...props}>
    <Path
      fill={color}
      d="M4 2h24a3 3 0 0 1 3 3v4.500a3.500 3.500 0 0 0 0 7V21a3 3 0 0 1-3 3H4a3 3 0 0 1-3-3v-4.500a3.500 3.500 0 0 0 0-7V5a3 3 0 0 1 3-3z"
    />
    <G fill="none" stroke="#FFFFFF" strokeWidth={2} strokeLinecap="round">
      <Path d="M20.500 8.500l-9 9" />
      <Circle cx={12.5} cy={9.5} r={1.7} />
      <Circle cx={19.5} cy={16.5} r={1.7} />
    </G>
  </Svg>
);
