import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

/** Two sliders, one below the other. */
export const FilterIcon = ({ color = '#FFFFFF', ...props }: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" aria-hidden {...props}>
    <Path
      d="M1 4.5h7.5M12.5 4.5H15M1 11.5h2.5M7.5 11.5H15"
      stroke={color}
      strokeWidth={1.4}
      strokeLinecap="round"
    />
    <Circle cx={10.5} cy={4.5} r={2} stroke={color} strokeWidth={1.4} />
    <Circle cx={5.5} cy={11.5} r={2} stroke={color} strokeWidth={1.4} />
  </Svg>
);

/** An arrow down beside an arrow up. */
export const SortIcon = ({ color = '#FFFFFF', ...props }: SvgProps) => (
  <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" aria-hidden {...props}>
    <Path
      d="M4.75 2.5v11M2 10.75l2.75 2.75 2.75-2.75M11.25 13.5v-11M8.5 5.25l2.75-2.75L14 5.25"
      stroke={color}
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
