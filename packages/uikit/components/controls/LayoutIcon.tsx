import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type LayoutIconProps, LayoutIcon as ThemeLayoutIcon } from '@plovista/ui/rows/LayoutIcon';
import { useTextLooks } from '../../theme/useTextLooks';

/** An icon to press, with a number in the kit's colour where there is something to count. */
export function LayoutIcon({ attributes, ...props }: LayoutIconProps) {
  const { color } = usePvThemeState();
  const { count } = useTextLooks({ count: ['highlighter2'] });
  return (
    <ThemeLayoutIcon
      {...props}
      attributes={{
        ...attributes,
        activeColor: attributes.activeColor ?? color.primary,
        contTextStyle: { ...count, ...attributes.contTextStyle },
      }}
    />
  );
}
