import { BasicDetails as ThemeDetails } from '@plovista/ui/start/BasicDetails';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

type ThemeProps = ComponentProps<typeof ThemeDetails>;

interface BasicDetailsProps extends Omit<ThemeProps, 'buttonStyle' | 'looks'> {
  attributes: ThemeProps['attributes'] & { roundedButton?: boolean };
}

/** Asks who the shopper is. */
export function BasicDetails(props: BasicDetailsProps) {
  const looks = useTextLooks({
    title: ['h1Heading', 'dark'],
    letter: ['largeHeading', 'white'],
    update: ['highlighter2', 'white'],
  });
  const borderRadius = props.attributes.roundedButton ? 40 : 0;
  return <ThemeDetails {...props} buttonStyle={{ borderRadius }} looks={looks} />;
}
