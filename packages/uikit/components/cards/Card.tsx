import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { Card as ThemeCard, type CardProps as ThemeCardProps } from '@plovista/ui/content/card/Card';

interface CardProps extends Omit<ThemeCardProps, 'colors'> {
  attributes: ThemeCardProps['attributes'] & {
    /** An entry of the palette, which colours the frame. */
    status?: string;
    message?: { title?: string; status?: string };
  };
}

/** A product, an article or a review: a picture, and what there is to say about it. */
export function Card(props: CardProps) {
  const { color } = usePvThemeState();
  const { status, message } = props.attributes;
  return (
    <ThemeCard
      {...props}
      colors={{
        frame: paletteColor(color, status),
        titleMeta: color.primary,
        message: paletteColor(color, message?.status),
      }}
    />
  );
}
