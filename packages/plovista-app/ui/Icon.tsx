import Feather from '@expo/vector-icons/Feather';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import type { StyleProp, TextStyle } from 'react-native';

type GlyphName = keyof typeof Feather.glyphMap;

const isGlyph = (name: string | undefined): name is GlyphName =>
  name !== undefined && Object.hasOwn(Feather.glyphMap, name);

/** What points along the line turns with it: ahead is where the text goes. */
const pointsAlong = /^(?:arrow|chevron)s?-(?:up-|down-)?(?:left|right)$/;
const turned = (name: string) => name.replace(/left$|right$/, (side) => (side === 'left' ? 'right' : 'left'));

export interface IconProps {
  /** Comes from page descriptions; an unknown name draws nothing. */
  name?: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the app's icon font. Whatever it stands in names it for screen readers. */
export function Icon({ name, size = 20, color, style }: IconProps) {
  const isTurned = useIsRightToLeft() && pointsAlong.test(name ?? '');
  const glyph = isTurned ? turned(String(name)) : name;
  if (!isGlyph(glyph)) return null;
  return <Feather name={glyph} size={size} color={color} style={style} accessible={false} aria-hidden />;
}
