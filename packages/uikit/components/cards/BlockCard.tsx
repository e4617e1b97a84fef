import { Icon } from '@plovista/app/ui/Icon';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type BlockCardProps, BlockCard as ThemeBlockCard } from '@plovista/ui/rows/BlockCard';
import { useTextLooks } from '../../theme/useTextLooks';

/** A section with a title, which can fold its content away. Without a text, its button has a plus or a minus. */
export function BlockCard({ attributes, ...props }: BlockCardProps) {
  const { color } = usePvThemeState();
  const { title, accessButton, accessButtonColor, hiddenText, expandedText } = attributes;
  const looks = useTextLooks({
    title: ['actionTitle', 'dark'],
    button: ['smallButtonText', 'primary', accessButtonColor],
  });
  const icons = hiddenText === '' &&
    expandedText === '' && {
      hiddenText: <Icon name="plus" size={18} color={color.dark} />,
      expandedText: <Icon name="minus" size={18} color={color.dark} />,
    };
  // Its texts are dark in every theme.
  const ground = title || accessButton ? { backgroundColor: color.white } : undefined;
  return (
    <ThemeBlockCard
      {...props}
      looks={looks}
      attributes={{
        ...attributes,
        ...icons,
        wholeContainerStyle: { ...ground, ...attributes.wholeContainerStyle },
      }}
    />
  );
}
