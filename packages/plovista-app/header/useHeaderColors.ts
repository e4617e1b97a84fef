import { appSettings } from '@plovista/core/appSettings';
import { useStyles } from '../theme/styleSheet';
import { useFollowsSystemScheme } from '../theme/ThemeProvider';

/** The colours of headers: the theme's where the app follows the phone's scheme, else those of the build. */
export function useHeaderColors(): { background: string; text: string } {
  'use no memo';
  const { colors } = useStyles().theme;
  if (useFollowsSystemScheme()) return { background: colors.headerBackground, text: colors.text };
  return {
    background: appSettings.getOption('toolbar_color', '#FFFFFF'),
    text: appSettings.getOption('toolbar_text_color', '#1B1B1B'),
  };
}
