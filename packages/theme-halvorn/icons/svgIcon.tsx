import { Path, type PathProps, Svg, type SvgProps } from 'react-native-svg';

type Part = [fill: string, d: string, more?: PathProps];

/**
 * A picture in its own colours. Whoever draws it may change its size, frame and place; later parts lie over earlier
 * ones.
 */
export const svgIcon = (width: number, height: number, parts: Part[]) =>
  function SvgIcon(props: SvgProps) {
    return (
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} fill="none" {...props}>
        {parts.map(([fill, d, more], index) => (
          <Path key={index} d={d} fill={fill} {...more} />
        ))}
      </Svg>
    );
  };
