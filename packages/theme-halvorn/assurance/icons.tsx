import { Path, Svg, type SvgProps } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const outline = (d: string) => (props: SvgProps) => (
  <Svg width={30} height={30} viewBox="0 0 30 30" fill="none" {...props}>
    <Path
      d={d}
      stroke={HvnStyleTokens.color.white}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** A shirt with a tick. */
export const FitIcon = outline(
  'M10.5 4 5 6.5 1.5 14l4.5 2 1.5-2.5V26h15V13.5L24 16l4.5-2L25 6.5 19.5 4c-.8 3.6-8.2 3.6-9 0ZM11 17.5l3 3 5.5-6',
);

/** An arrow that comes back. */
export const ReturnIcon = outline('M9.5 4 4 9.5 9.5 15M4 9.5h14.5a7 7 0 0 1 0 14H8');
