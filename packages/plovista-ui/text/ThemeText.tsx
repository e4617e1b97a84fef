import { handleAction } from '@plovista/app/actions/handleAction';
import { actionForAddress } from '@plovista/app/start/deepLinkRoutes';
import { useTranslate } from '@plovista/app/theme/translations';
import { stripTags } from '@plovista/app/ui/stripTags';
import { uncutLetters } from '@plovista/app/ui/uncutLetters';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { openUrl } from '@plovista/platform/links';
import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { HtmlView } from '../base/html/HtmlView';
import type { TagStyles } from '../base/html/tagStyles';
import { prepareText } from '../base/text/prepareText';
import { styles } from '../styles';

export interface ThemeTextProps extends Omit<TextProps, 'children'> {
  children?: ReactNode;
  /** "regular", "medium" or "bold". */
  fontFamily?: string;
  /** A step of the type scale. */
  size?: string;
  color?: string;
  /** Strips HTML tags from a plain text. */
  striptags?: boolean;
  hideText?: boolean;
  /** The content is HTML, which brings its own looks. */
  html?: boolean;
  clientId?: string;
  testId?: string;
  /** The looks of elements in HTML; each takes the place of the standard one. */
  customHtmlTagsStyles?: TagStyles;
}

const entry = <T,>(table: Record<string, T>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

/** Links to the shop's own things open in the app. */
async function openLink(url: string): Promise<void> {
  let action: ActionRecord | null | undefined;
  try {
    action = await actionForAddress(url);
  } catch {
    await openUrl(url);
    return;
  }
  if (action) await handleAction(action);
}

const pressLink = (url: string) =>
  void openLink(url).catch((error) => logError('A link could not be opened', error));

/** The theme kit's text. */
export function ThemeText({
  children,
  fontFamily = 'regular',
  size = 'base',
  color = '#000000',
  style,
  striptags = false,
  hideText = false,
  html = false,
  clientId,
  testId,
  customHtmlTagsStyles,
  ...textProps
}: ThemeTextProps) {
  const translate = useTranslate();
  if (hideText) return null;
  if (html) {
    return (
      <HtmlView
        html={String(children ?? '')}
        faces={styles.fontFamily}
        tagStyles={customHtmlTagsStyles}
        onLinkPress={pressLink}
        testID={clientId}
      />
    );
  }
  const fontSize = entry<number>(styles.size, size);
  const look = {
    fontFamily: entry(styles.fontFamily, fontFamily),
    fontSize,
    color,
    lineHeight: fontSize && styles.lineHeightRatio ? fontSize * styles.lineHeightRatio : undefined,
  };
  const whole = [look, style];
  const content = prepareText(children, translate);
  return (
    <Text testID={testId} {...textProps} style={[whole, uncutLetters({ ...textProps, style: whole })]}>
      {typeof content === 'string' && striptags ? stripTags(content) : content}
    </Text>
  );
}
