/*
 * Shows a text in the theme's type and colours, or hands HTML to `HtmlView`. A plain text is first
 * prepared with the shop's translations, then freed of tags, and drawn in a style put together
 * from category, colour and the caller's own style.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { stripTags } from '@plovista/app/ui/stripTags';
import { uncutLetters } from '@plovista/app/ui/uncutLetters';
import { openLink } from '@plovista/core/services/openLink';
import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { HtmlView } from '../html/HtmlView';
import { usePvThemeState } from '../theme/PvThemeProvider';
import { paletteColor } from '../theme/paletteColor';
import type { Styles } from '../theme/styles';
import { prepareText } from './prepareText';

export interface PlovistaTextProps extends Omit<TextProps, 'children'> {
  children?: ReactNode;
  /** The text's place in the type scale. */
  category?: keyof Styles['fonts'];
  /** An entry of the palette, which colours the text. */
  status?: string;
  /**
   * Any colour value, taken as it is; it counts before `status`.
   */
  fontColor?: string;
  hideText?: boolean;
  /** The content is HTML, which brings its own looks. */
  html?: boolean;
  clientId?: string;
  testId?: string;
  /** False keeps HTML tags in a plain text. */
  striptags?: boolean;
}

/** The platform kit's text. */
export function PlovistaText({
  children,
  category = 'bodyParagraph',
  status,
  fontColor,
  style,
  hideText = false,
  html = false,
  clientId,
  testId,
  allowFontScaling = false,
  striptags,
  ...textProps
}: PlovistaTextProps) {
  // Both hooks stand before the early returns, since React needs the same hooks on every render,
  // also when `hideText` changes.
  const translate = useTranslate();
  const { color, font, fonts } = usePvThemeState();
  if (hideText) return null;
  if (html) {
    return (
      <HtmlView html={String(children ?? '')} faces={font.family} onLinkPress={openLink} testID={clientId} />
    );
  }
  // Later entries win, so a colour in the caller's `style` beats the one worked out here. An
  // unknown `status` ends at the dark colour.
  const whole = [fonts[category], { color: fontColor ?? paletteColor(color, status) ?? color.dark }, style];
  // Tags are stripped only after this step, because `&lt;b&gt;` becomes a tag only once its
  // character codes are decoded.
  const content = prepareText(children, translate);
  return (
    <Text
      testID={testId ?? clientId}
      allowFontScaling={allowFontScaling}
      {...textProps}
      style={[whole, uncutLetters({ ...textProps, style: whole })]}
    >
      {typeof content === 'string' && striptags !== false ? stripTags(content) : content}
    </Text>
  );
}
