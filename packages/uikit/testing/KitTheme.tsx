import { PvThemeProvider } from '@plovista/ui/base/theme/PvThemeProvider';
import { styles } from '@plovista/ui/base/theme/styles';
import type { ReactNode } from 'react';

/** What the root component has around the app; the kit's components need it. */
export const KitTheme = ({ children }: { children?: ReactNode }) => (
  <PvThemeProvider styles={styles}>{children}</PvThemeProvider>
);
