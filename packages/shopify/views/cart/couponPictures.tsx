import Svg, { G, Path } from 'react-native-svg';

interface PictureProps {
  color: string;
}

/** A badge with a wavy edge, out of which a percent sign is cut. */
export const PercentageBadge = ({ color }: PictureProps) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" aria-hidden>
    <Path
      fill={color}
      fillRule="evenodd"
      d="M15 2.800a3.600 3.600 0 0 1 6.100 1.600 3.600 3.600 0 0 1 4.500 4.500 3.600 3.600 0 0 1 1.600 6.100 3.600 3.600 0 0 1-1.600 6.100 3.600 3.600 0 0 1-4.500 4.500 3.600 3.600 0 0 1-6.100 1.600 3.600 3.600 0 0 1-6.100-1.600 3.600 3.600 0 0 1-4.500-4.500 3.600 3.600 0 0 1-1.600-6.100 3.600 3.600 0 0 1 1.600-6.100 3.600 3.600 0 0 1 4.500-4.500 3.600 3.600 0 0 1 6.100-1.600zM18.900 9.700l1.400 1.400-9.200 9.200-1.400-1.400zM8.300 11.300a3 3 0 1 0 6 0 3 3 0 1 0-6 0zm1.700 0a1.300 1.300 0 1 0 2.600 0 1.300 1.300 0 1 0-2.600 0zM15.700 18.700a3 3 0 1 0 6 0 3 3 0 1 0-6 0zm1.700 0a1.300 1.300 0 1 0 2.600 0 1.300 1.300 0 1 0-2.600 0z"
    />
  </Svg>
);

/** A ticket with a notch at one end. */
export const CouponTicket = ({ color }: PictureProps) => (
  <Svg width={32} height={32} viewBox="0 0 32 32" aria-hidden>
    <G transform="rotate(-45 16 16)">
      <Path
        fill={color}
        d="M4 8.500h24a2 2 0 0 1 2 2v2.500a3 3 0 0 0 0 6v2.500a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2z"
      />
      <G stroke="#ffffffcc" strokeWidth={1.4} strokeLinecap="round">
        <Path d="M10 10.500v11" strokeDasharray="1.600 2.800" />
        <Path d="M14.500 12.500h9M14.500 16h6.500M14.500 19.500h9" />
      </G>
    </G>
  </Svg>
);
