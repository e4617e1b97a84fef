import { Path, Svg, type SvgProps } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

/** Points right. Without a `viewBox` it keeps its size, 7 by 12, whatever box it is given. */
export const ChevronSvg = ({ color = HvnStyleTokens.color.pagination2, ...props }: SvgProps) => (
  <Svg width={18} height={18} fill="none" {...props}>
    <Path d="M.95 0 7 6 .95 12 0 11.05 5.1 6 0 .95.95 0Z" fill={color} />
  </Svg>
);
