import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText, type HvnTextProps } from './HvnText';

const regular = { fontFamily: HvnStyleTokens.font.family.regular };

/** Text in the theme's regular face, whatever its style says. */
export const RegularText = ({ style, ...props }: Omit<HvnTextProps, 'face'>) => (
  <HvnText {...props} style={[style, regular]} />
);
