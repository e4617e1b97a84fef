import Svg, { Circle, Rect } from 'react-native-svg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

const { textExLight: light, primaryBlack: dark } = HvnStyleTokens.color;

const square = (fill: string) => () => (
  <Svg width={20} height={20} viewBox="0 0 20 20" aria-hidden>
    <Rect width={20} height={20} rx={2} fill={fill} />
  </Svg>
);

const rows = [2, 10, 18];

const dots = (width: number, columns: number[], fill: string, opacity?: number) => () => (
  <Svg width={width} height={20} viewBox={`0 0 ${width} 20`} aria-hidden>
    {columns.flatMap((x) =>
      rows.map((y) => <Circle key={`${x} ${y}`} cx={x} cy={y} r={2} fill={fill} opacity={opacity} />),
    )}
  </Svg>
);

const two = [2, 8];
const four = [2, 8, 14, 20];

export const RectangleIcon = square(light);
export const RectangleIconFill = square(dark);
export const GridIcon = dots(10, two, light, 0.35);
// As dark as the two others: a pale one would not tell that it is the current one.
export const GridIconActive = dots(10, two, dark);
export const GridMultipleIcon = dots(22, four, light);
export const GridMultipleIconActive = dots(22, four, dark);
