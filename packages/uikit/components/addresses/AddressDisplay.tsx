import { AddressDisplay as ThemeDisplay } from '@plovista/shopify/blocks/cart/AddressDisplay';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** Says where the order goes, and leads to the choice. */
export function AddressDisplay(props: ComponentProps<typeof ThemeDisplay>) {
  const { color } = usePvThemeState();
  const looks = useTextLooks({ title: ['actionTitle', 'dark'], subTitle: ['bodyParagraph', 'dark'] });
  const ground = { backgroundColor: color.white, borderTopColor: color.light };
  return <ThemeDisplay {...props} looks={looks} buttonColor={color.demiDark} style={ground} />;
}
