import { Icon } from '@plovista/app/ui/Icon';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type BlockCardProps, BlockCard as ThemeBlockCard } from '@plovista/ui/rows/BlockCard';

/** A section with a title, which can fold its content away. Without a text, its button has a plus or a minus. */
export function BlockCard({ attributes, ...props }: BlockCardProps) {
  const { color } = usePvThemeState();
  const { hiddenText, expandedText, accessButtonColor = color.primary } = attributes;
  const icons = hiddenText === '' &&
    expandedText === '' && {
      hiddenText: <Icon name="plus" size={18} color={color.dark} />,
      expandedText: <Icon name="minus" size={18} color={color.dark} />,
    };
  return <ThemeBlockCard {...props} attributes={{ ...attributes, accessButtonColor, ...icons }} />;
}
