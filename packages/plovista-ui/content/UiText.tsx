import { isRightToLeft } from '@plovista/app/start/textDirection';
import { useLanguage } from '@plovista/app/theme/translations';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { TextStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import type { KitViewProps } from '../types';
import { hasContent } from './hasContent';

interface UiTextAttributes {
  content?: string | number | boolean | string[];
  style?: TextStyle;
  /** A step of the type scale. */
  size?: string;
  numberOfLines?: number | string;
  fontColor?: string;
  /** Where a right-to-left text is cut into parts, each of which is translated by itself. */
  splitOnRtlString?: string;
}

/** The entries of a list are translated one by one. */
const readContent = (content: unknown): string | string[] =>
  typeof content === 'object' ? toList(content as ListAttribute<unknown>).map(String) : String(content);

/** A text of a page. */
export function UiText({ attributes }: KitViewProps<UiTextAttributes>) {
  const { content, style, size, numberOfLines, fontColor, splitOnRtlString } = attributes;
  const splits = isRightToLeft(useLanguage()) && Boolean(splitOnRtlString);
  if (!hasContent(content)) return null;

  const look = { style, size, color: fontColor, numberOfLines: Number(numberOfLines) || undefined };
  const text = readContent(content);
  if (!splits || !splitOnRtlString || typeof text !== 'string')
    return <ThemeText {...look}>{text}</ThemeText>;
  return (
    <ThemeText {...look}>
      {text.split(splitOnRtlString).map((part, index) => (
        <ThemeText key={index} {...look}>{`${part} `}</ThemeText>
      ))}
    </ThemeText>
  );
}
