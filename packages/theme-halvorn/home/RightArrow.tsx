/*
 * Draws a white arrow, 20 by 16 unless its props say otherwise, which points right and is mirrored
 * where the text runs from right to left.
 */
import type { SvgProps } from 'react-native-svg';
import { AlongText } from '../icons/AlongText';
import { svgIcon } from '../icons/svgIcon';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const Arrow = svgIcon(20, 16, [
  [
    HvnStyleTokens.color.white,
    'M12 2.5 13.06 1.44 19.62 8 13.06 14.56 12 13.5 16.75 8.75H1V7.25H16.75L12 2.5Z',
  ],
]);

/** For words on a picture, after which it stands. */
export const RightArrow = (props: SvgProps) => (
  <AlongText>
    <Arrow {...props} />
  </AlongText>
);
