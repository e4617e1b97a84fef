import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIsRightToLeft } from './textDirection';

/** Styles such as `marginStart` go by the views around them, not by the document. */
export function LayoutDirection({ children }: { children: ReactNode }) {
  const direction = { dir: useIsRightToLeft() ? 'rtl' : 'ltr' };
  return (
    <View style={{ flex: 1 }} {...direction}>
      {children}
    </View>
  );
}
