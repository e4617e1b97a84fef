import { useStyles } from '@plovista/app/theme/styleSheet';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import type { TextStyle, ViewStyle } from 'react-native';
import type { TagStyles } from '../base/html/tagStyles';
import { ThemeText } from '../text/ThemeText';
import { PressFrame } from '../touchable/PressFrame';
import type { KitViewProps } from '../types';

interface RichTextAttributes {
  text?: string;
  /** The text is HTML, which `tagStyles` style in place of `textStyles`. */
  html?: boolean;
  textStyles?: TextStyle;
  containerStyles?: ViewStyle;
  themeFontFamily?: string;
  tagStyles?: TagStyles;
  plovistaAction?: ActionRecord;
}

/** A text that can run an action. */
export function RichText({ attributes, onAction, onPress }: KitViewProps<RichTextAttributes>) {
  const { theme } = useStyles();
  const followsTheme = useExtensionAsBoolean('app-branding', 'isSystemThemeSwitchEnabled');
  const { text, html = false, textStyles, containerStyles, themeFontFamily, tagStyles } = attributes;
  if (!text) return null;
  return (
    <PressFrame attributes={attributes} onAction={onAction} onPress={onPress} style={containerStyles}>
      <ThemeText
        html={html}
        fontFamily={themeFontFamily}
        color={followsTheme ? theme.colors.text : '#000000'}
        customHtmlTagsStyles={tagStyles}
        style={textStyles}
      >
        {text}
      </ThemeText>
    </PressFrame>
  );
}
