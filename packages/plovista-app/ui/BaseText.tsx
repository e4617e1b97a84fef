import type { ReactNode } from 'react';
import { Text, type TextProps, useWindowDimensions } from 'react-native';
import { useStyles } from '../theme/styleSheet';
import { useTranslate } from '../theme/translations';
import { pageEngineStyles } from './pageEngineStyles';
import { stripTags } from './stripTags';
import { uncutLetters } from './uncutLetters';

const { fontFamily: families, size: sizes, lineHeightRatio } = pageEngineStyles;

export interface BaseTextProps extends TextProps {
  children?: ReactNode;
  fontFamily?: keyof typeof families;
  /** A step of the type scale, or points. */
  size?: keyof typeof sizes | number;
  /** The theme's text colour when none is given. */
  color?: string;
  /** Shows the text without the HTML tags in it. */
  striptags?: boolean;
  /** Cuts the text to the window's width divided by this. */
  charactersPerScreenWidth?: number;
}

export function cutText(text: string, windowWidth: number, charactersPerScreenWidth: number): string {
  const kept = Math.floor(windowWidth / charactersPerScreenWidth);
  return text.length > kept ? `${text.slice(0, kept)}...` : text;
}

/** Only texts that are cut need to follow the window's size. */
function CutText({ text, charactersPerScreenWidth }: { text: string; charactersPerScreenWidth: number }) {
  const { width } = useWindowDimensions();
  return useTranslate()(cutText(text, width, charactersPerScreenWidth));
}

/** The page engine's text: in its type scale, and in the shopper's language where the translations hold the text. */
export function BaseText({
  children,
  fontFamily = 'regular',
  size = 'base',
  color,
  style,
  striptags = false,
  charactersPerScreenWidth,
  ...textProps
}: BaseTextProps) {
  const translate = useTranslate();
  const { theme } = useStyles();
  const fontSize = typeof size === 'number' ? size : sizes[size];
  const textStyle = {
    fontFamily: families[fontFamily],
    fontSize,
    color: color ?? theme.colors.text,
    lineHeight: lineHeightRatio ? fontSize * lineHeightRatio : undefined,
  };

  const draw = (text: string) => {
    const source = striptags ? stripTags(text) : text;
    if (!charactersPerScreenWidth) return translate(source);
    return <CutText text={source} charactersPerScreenWidth={charactersPerScreenWidth} />;
  };
  const whole = [textStyle, style];
  return (
    <Text {...textProps} style={[whole, uncutLetters({ ...textProps, style: whole })]}>
      {typeof children === 'string' ? draw(children) : children}
    </Text>
  );
}
