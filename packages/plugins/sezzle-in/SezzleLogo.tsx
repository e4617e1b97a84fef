import { ThemeText } from '@plovista/ui/text/ThemeText';

export type LogoTheme = 'color' | 'dark';

/** The service's name, as a word among others. */
export const SezzleLogo = ({ theme = 'color', size }: { theme?: LogoTheme; size?: string }) => (
  <ThemeText fontFamily="bold" size={size} color={theme === 'dark' ? '#1B1B1B' : '#8333D4'}>
    Sezzle
  </ThemeText>
);
