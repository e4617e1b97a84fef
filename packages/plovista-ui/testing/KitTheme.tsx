import type { ReactNode } from 'react';
import { PvThemeProvider } from '../base/theme/PvThemeProvider';
import { styles } from '../base/theme/styles';

/** What the root component has around the app; the kit's components need it. */
export const KitTheme = ({ children }: { children?: ReactNode }) => (
  <PvThemeProvider styles={styles}>{children}</PvThemeProvider>
);
