import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { FloatingButton as ThemeFloatingButton } from '@plovista/ui/structure/FloatingButton';
import type { ComponentProps } from 'react';

/** A button that stays in its place above the page, in the kit's colour. */
export const FloatingButton = (props: ComponentProps<typeof ThemeFloatingButton>) => (
  <ThemeFloatingButton color={usePvThemeState().color.primary} {...props} />
);
