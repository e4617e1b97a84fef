import { useId } from 'react';
import { Defs, LinearGradient, Path, Stop, Svg, type SvgProps } from 'react-native-svg';

/** Each facet has a gradient of its own, from its outer corner to the middle of the star. */
const facets = [
  { id: 'a', d: 'M6 5.25 6 0 7.52 3.51Z', from: [6, 0], colours: ['#FDD733', '#F29C14'] },
  { id: 'b', d: 'M6 5.25 7.52 3.51 12 3.63Z', from: [12, 3.63], colours: ['#FCED97', '#FDD733'] },
  { id: 'c', d: 'M6 5.25 12 3.63 8.46 5.91Z', from: [12, 3.63], colours: ['#F9AB21', '#CE7904'] },
  { id: 'd', d: 'M6 5.25 8.46 5.91 9.71 9.5Z', from: [9.71, 9.5], colours: ['#FDE265', '#FBC12A'] },
  { id: 'e', d: 'M6 5.25 9.71 9.5 6 7.4Z', from: [9.71, 9.5], colours: ['#FBC12A', '#F29C14'] },
  { id: 'f', d: 'M6 5.25 6 7.4 2.29 9.5Z', from: [2.29, 9.5], colours: ['#FCED97', '#FDD733'] },
  { id: 'g', d: 'M6 5.25 2.29 9.5 3.54 5.91Z', from: [2.29, 9.5], colours: ['#F9AB21', '#CE7904'] },
  { id: 'h', d: 'M6 5.25 3.54 5.91 0 3.63Z', from: [0, 3.63], colours: ['#FDE265', '#FBC12A'] },
  { id: 'i', d: 'M6 5.25 0 3.63 4.48 3.51Z', from: [0, 3.63], colours: ['#FBC12A', '#F29C14'] },
  { id: 'j', d: 'M6 5.25 4.48 3.51 6 0Z', from: [6, 0], colours: ['#FCED97', '#FDD733'] },
] as const;

const middle = { x2: 6, y2: 5.25 };

/** A golden star in ten facets. */
export function StarSvg(props: SvgProps) {
  // A browser looks for a gradient in the whole document, and finds none in a page that is out of sight.
  const star = useId();
  return (
    <Svg width={12} height={10} viewBox="0 0 12 10" fill="none" {...props}>
      <Defs>
        {facets.map(({ id, from: [x1, y1], colours: [first, last] }) => (
          <LinearGradient
            key={id}
            id={`${star}${id}`}
            gradientUnits="userSpaceOnUse"
            x1={x1}
            y1={y1}
            {...middle}
          >
            <Stop offset={0} stopColor={first} />
            <Stop offset={1} stopColor={last} />
          </LinearGradient>
        ))}
      </Defs>
      {facets.map(({ id, d }) => (
        <Path key={id} d={d} fill={`url(#${star}${id})`} />
      ))}
    </Svg>
  );
}
