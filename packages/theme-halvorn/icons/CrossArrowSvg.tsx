import { Path, Svg, type SvgProps } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { AlongText } from './AlongText';

/** Points up and out of the line. */
export const CrossArrowSvg = ({ color = HvnStyleTokens.color.primaryBlack, ...props }: SvgProps) => (
  <AlongText>
    <Svg width={10} height={10} viewBox="0 0 10 10" fill="none" {...props}>
      <Path d="M1.5 0H10V8.5H8.7V2.2L.9 10 0 9.1 7.8 1.3H1.5Z" fill={color} />
    </Svg>
  </AlongText>
);
