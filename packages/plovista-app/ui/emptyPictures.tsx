/*
 * Draws the line pictures for empty and missing pages as vectors. Both set a shared box with eyes
 * on the same canvas, and each adds its own mouth and surroundings. Later shapes cover earlier
 * ones, so the order of the elements matters.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/**
 * Spread before a shape's own props, so that a `stroke` or `strokeWidth` given after it wins. On a
 * group it is inherited by the shapes inside.
 */
const line = {
  stroke: '#1B1B1B',
  strokeWidth: 2.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

interface PictureProps {
  width?: number;
  height?: number;
}

/**
 * All coordinates are in the 250 by 200 view box, whatever the size. At 200 by 150 the scale is
 * the smaller of 0.8 and 0.75, so the drawing is 187.5 wide and centred. Screen readers pass over
 * it.
 */
const Canvas = ({ width = 200, height = 150, children }: PictureProps & { children: ReactNode }) => (
  <Svg width={width} height={height} viewBox="0 0 250 200" fill="none" aria-hidden>
    {children}
  </Svg>
);

/** An open box with eyes; the mouth is what is drawn into it. */
const Box = ({ children }: { children: ReactNode }) => (
  <G {...line}>
    <Path d="M78 92 125 80l47 12-47 13z" fill="#F2F2F2" />
    <Path d="M78 92v60l47 14 47-14V92l-47 13z" fill="#FFFFFF" />
    <Path d="M160 98.500v54.500l-35 10.500" stroke="#F2F2F2" strokeWidth={9} strokeLinejoin="miter" />
    <Path d="M78 92v60l47 14 47-14V92" />
    <Path d="M78 92 56 108l46 14 23-17z" fill="#FFFFFF" />
    <Path d="m172 92 22 16-46 14-23-17z" fill="#FFFFFF" />
    <Path d="M78 92 60 76l46-11 19 15z" fill="#FFFFFF" />
    <Path d="m172 92 18-16-46-11-19 15z" fill="#FFFFFF" />
    <Circle cx="112" cy="134" r="2.500" fill="#1B1B1B" />
    <Circle cx="138" cy="134" r="2.500" fill="#1B1B1B" />
    {children}
    <Path d="M44 182h22M78 182h58M148 182h34M194 182h12" />
  </G>
);

/**
 * The pale bars come first to lie behind the box, and the mouth curves down into a smile.
 */
export const EmptyCartPicture = (size: PictureProps) => (
  <Canvas {...size}>
    <G fill="#F2F2F2" opacity={0.34}>
      <Rect x="50" y="38" width="130" height="28" rx="14" />
      <Rect x="18" y="66" width="190" height="28" rx="14" />
      <Rect x="42" y="94" width="190" height="28" rx="14" />
      <Rect x="24" y="122" width="176" height="28" rx="14" />
    </G>
    <Path d="M125 34v18M98 40l7 15M152 40l-7 15" {...line} stroke="#333333" />
    <Box>
      <Path d="M117 142c0 10 16 10 16 0" />
    </Box>
  </Canvas>
);

/**
 * Takes no size, so it has the canvas default; its mouth arches upwards into a frown.
 */
export const NotFoundPicture = () => (
  <Canvas>
    <Box>
      <Path d="M118 148c3-6 11-6 14 0" />
    </Box>
    <Path d="M56 34c0-16 24-16 24-1 0 10-12 10-12 20" {...line} strokeWidth={5} stroke="#000000" />
    <Circle cx="68" cy="63" r="3.500" fill="#000000" />
    <Circle cx="112" cy="40" r="4" stroke="#000000" strokeWidth={2} />
    <Circle cx="214" cy="128" r="4" stroke="#000000" strokeWidth={2} />
    <Path d="M196 34c1 9 4 12 13 13-9 1-12 4-13 13-1-9-4-12-13-13 9-1 12-4 13-13z" fill="#1B1B1B" />
    <Path d="M32 92v12M26 98h12" {...line} />
  </Canvas>
);
