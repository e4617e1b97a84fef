import { useTranslate } from '@plovista/app/theme/translations';
import { uncutLetters } from '@plovista/app/ui/uncutLetters';
import { Text, type TextProps } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color: colors, font, getFontSize } = HvnStyleTokens;

export interface HvnTextProps extends TextProps {
  face?: keyof typeof font.family;
  /** A step of the type scale, or points, which grow on tablets too. */
  size?: keyof typeof font.size | number;
  /** A name in the palette, or any other colour. */
  color?: keyof typeof colors | (string & {});
}

/** The theme's text: in its type scale and colours, and in the shopper's language where that holds the text. */
export function HvnText({
  face = 'regular',
  size = 'base',
  color = 'primaryBlack',
  style,
  children,
  ...props
}: HvnTextProps) {
  const translate = useTranslate();
  const look = {
    fontFamily: font.family[face],
    fontSize: typeof size === 'number' ? getFontSize(size) : font.size[size],
    color: Object.hasOwn(colors, color) ? colors[color as keyof typeof colors] : color,
  };
  const whole = [look, style];
  return (
    <Text {...props} style={[whole, uncutLetters({ ...props, style: whole })]}>
      {typeof children === 'string' ? translate(children) : children}
    </Text>
  );
}
