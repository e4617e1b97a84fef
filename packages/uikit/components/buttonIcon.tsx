import { Icon } from '@plovista/app/ui/Icon';
import memoize from 'lodash/memoize';
import type { AccessoryProps } from '../button/OptionalComponent';

/** An icon to stand beside a button's text. A look is the same component at each drawing, which React keeps. */
export const buttonIcon = memoize(
  (name: string, color: string, ownSize?: number) =>
    ({ size }: AccessoryProps) => <Icon name={name} size={ownSize ?? size} color={color} />,
  (...look) => look.join(),
);
