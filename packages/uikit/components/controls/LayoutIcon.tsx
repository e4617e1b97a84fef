import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type LayoutIconProps, LayoutIcon as ThemeLayoutIcon } from '@plovista/ui/rows/LayoutIcon';

/** An icon to press, with a number in the kit's colour where there is something to count. */
export function LayoutIcon({ attributes, ...props }: LayoutIconProps) {
  const { color } = usePvThemeState();
  return (
    <ThemeLayoutIcon
      {...props}
      attributes={{ ...attributes, activeColor: attributes.activeColor ?? color.primary }}
    />
  );
}
