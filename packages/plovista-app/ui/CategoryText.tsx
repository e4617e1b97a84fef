import { Text, type TextProps } from 'react-native';
import { color as colors, fonts } from './pageEngineStyles';
import { stripTags } from './stripTags';

export interface CategoryTextProps extends TextProps {
  /** A style of the type scale. */
  category?: keyof typeof fonts;
  status?: keyof typeof colors;
  fontColor?: string;
  hideText?: unknown;
  clientId?: string;
  /** False shows the HTML tags in the text. */
  striptags?: boolean;
}

/** A text by its place in the type scale, without the tags that shop texts bring. */
export function CategoryText({
  category = 'bodyParagraph',
  status = 'dark',
  fontColor,
  hideText,
  clientId,
  allowFontScaling = false,
  striptags = true,
  style,
  children,
  ...textProps
}: CategoryTextProps) {
  if (hideText) return null;
  return (
    <Text
      testID={clientId}
      allowFontScaling={allowFontScaling}
      {...textProps}
      style={[fonts[category], { color: fontColor ?? colors[status] ?? colors.dark }, style]}
    >
      {typeof children === 'string' && striptags ? stripTags(children) : children}
    </Text>
  );
}
