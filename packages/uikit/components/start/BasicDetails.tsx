import { BasicDetails as ThemeDetails } from '@plovista/ui/start/BasicDetails';
import type { ComponentProps } from 'react';

type ThemeProps = ComponentProps<typeof ThemeDetails>;

interface BasicDetailsProps extends Omit<ThemeProps, 'buttonStyle'> {
  attributes: ThemeProps['attributes'] & { roundedButton?: boolean };
}

/** Asks who the shopper is. */
export const BasicDetails = (props: BasicDetailsProps) => (
  <ThemeDetails {...props} buttonStyle={{ borderRadius: props.attributes.roundedButton ? 40 : 0 }} />
);
