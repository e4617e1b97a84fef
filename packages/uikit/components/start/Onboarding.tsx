import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { Onboarding as ThemeOnboarding } from '@plovista/ui/start/Onboarding';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** Welcomes the shopper, in the kit's colour. */
export function Onboarding({ attributes, ...props }: ComponentProps<typeof ThemeOnboarding>) {
  const { color } = usePvThemeState();
  const looks = useTextLooks({ text: ['bodyParagraph', 'dark'] });
  const { buttonColor = color.primary } = attributes;
  return <ThemeOnboarding {...props} looks={looks} attributes={{ ...attributes, buttonColor }} />;
}
