/*
 * Draws text in the theme's typeface and size, translated and aligned to the layout's direction.
 */
import { useTextAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Text, type TextProps, type TextStyle } from 'react-native';
import { styles } from './styles';

export interface ThemeTextProps extends TextProps {
  fontFamily?: keyof typeof styles.fontFamily;
  size?: keyof typeof styles.size;
  color?: string;
}

/**
 * Only a child that is one string is translated. Text mixed with values in JSX arrives as an array
 * and stays as it is, so callers build one string first. `style` comes last and overrides the
 * look.
 */
export function ThemeText({
  fontFamily = 'regular',
  size = 'base',
  color,
  style,
  children,
  ...textProps
}: ThemeTextProps) {
  const translate = useTranslate();
  const look: TextStyle = {
    fontFamily: styles.fontFamily[fontFamily],
    fontSize: styles.size[size],
    color,
    textAlign: useTextAlign(),
  };
  return (
    <Text {...textProps} style={[look, style]}>
      {typeof children === 'string' ? translate(children) : children}
    </Text>
  );
}
