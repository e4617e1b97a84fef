import Svg, { Circle, Path } from 'react-native-svg';

/** The outline of a person in a ring. */
export const PersonIcon = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" stroke="#151515" strokeWidth={1.3} aria-hidden>
    <Circle cx={12} cy={12} r={10} />
    <Circle cx={12} cy={9.5} r={3.2} />
    <Path d="M5.6 19.6C6.4 16.6 9 15 12 15s5.6 1.6 6.4 4.6" />
  </Svg>
);
