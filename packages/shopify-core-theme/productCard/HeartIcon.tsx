/*
 * Draws a heart in a box of 24 units that is scaled to `size`.
 */
import Svg, { Path } from 'react-native-svg';

interface HeartIconProps {
  size: number;
  color: string;
  isFilled: boolean;
}

/**
 * The outline has the colour in both states. Screen readers skip it, so the control around it must
 * have a label.
 */
export const HeartIcon = ({ size, color, isFilled }: HeartIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M12 21C7 17 2 13 2 8.3A5.3 5.3 0 0 1 12 6a5.3 5.3 0 0 1 10 2.3C22 13 17 17 12 21Z"
      fill={isFilled ? color : 'none'}
      stroke={color}
      strokeWidth={1.8}
      strokeLinejoin="round"
    />
  </Svg>
);
