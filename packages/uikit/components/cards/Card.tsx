import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { Card as ThemeCard, type CardProps as ThemeCardProps } from '@plovista/ui/content/card/Card';
import { useTextLooks } from '../../theme/useTextLooks';

interface CardProps extends Omit<ThemeCardProps, 'colors' | 'looks'> {
  attributes: ThemeCardProps['attributes'] & {
    /** An entry of the palette, which colours the frame. */
    status?: string;
    message?: { title?: string; status?: string };
  };
}

/** A product, an article or a review: a picture, and what there is to say about it. */
export function Card(props: CardProps) {
  const { color } = usePvThemeState();
  const { type, status, message } = props.attributes;
  const looks = useTextLooks({
    letter: ['largeHeading', 'grey'],
    titleMeta: ['smallButtonText', 'primary'],
    title: ['h1Heading', type === 'review' ? 'grey' : 'dark'],
    rating: ['highlighter2', 'white'],
    excerpt: ['smallButtonText', 'dark'],
    strikeText: ['bodySubText', 'dark'],
    desc: ['bodySubText', 'demiDark'],
    meta: ['highlighter2', 'grey'],
    extraText: ['smallButtonText', 'demiDark'],
  });
  return (
    <ThemeCard
      {...props}
      colors={{ frame: paletteColor(color, status), message: paletteColor(color, message?.status) }}
      looks={looks}
    />
  );
}
