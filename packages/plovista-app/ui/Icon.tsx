import Feather from '@expo/vector-icons/Feather';
import type { StyleProp, TextStyle } from 'react-native';

type GlyphName = keyof typeof Feather.glyphMap;

const isGlyph = (name: string | undefined): name is GlyphName =>
  name !== undefined && Object.hasOwn(Feather.glyphMap, name);

export interface IconProps {
  /** Comes from page descriptions; an unknown name draws nothing. */
  name?: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the app's icon font. Whatever it stands in names it for screen readers. */
export function Icon({ name, size = 20, color, style }: IconProps) {
  if (!isGlyph(name)) return null;
  return <Feather name={name} size={size} color={color} style={style} accessible={false} aria-hidden />;
}
