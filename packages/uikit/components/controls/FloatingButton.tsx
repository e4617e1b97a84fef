import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { FloatingButton as ThemeFloatingButton } from '@plovista/ui/structure/FloatingButton';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** A button that stays in its place above the page, in the kit's colour. */
export function FloatingButton(props: ComponentProps<typeof ThemeFloatingButton>) {
  const looks = useTextLooks({ label: ['smallButtonText', 'white'] });
  return <ThemeFloatingButton color={usePvThemeState().color.primary} looks={looks} {...props} />;
}
