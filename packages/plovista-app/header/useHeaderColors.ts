import { useOption } from '@plovista/core/appSettings';
import { useStyles } from '../theme/styleSheet';
import { useFollowsSystemScheme } from '../theme/ThemeProvider';

/** The colours of headers: the theme's where the app follows the phone's scheme, else those of the build. */
export function useHeaderColors(): { background: string; text: string } {
  const { colors } = useStyles().theme;
  const background = useOption('toolbar_color', '#FFFFFF');
  const text = useOption('toolbar_text_color', '#1B1B1B');
  return useFollowsSystemScheme()
    ? { background: colors.headerBackground, text: colors.text }
    : { background, text };
}
