import { Icon } from '@plovista/app/ui/Icon';
import type { AccessoryProps } from '@plovista/ui/base/button/OptionalComponent';
import memoize from 'lodash/memoize';

/** An icon to stand beside a button's text. A look is the same component at each drawing, which React keeps. */
export const buttonIcon = memoize(
  (name: string, color: string, ownSize?: number) =>
    ({ size }: AccessoryProps) => <Icon name={name} size={ownSize ?? size} color={color} />,
  (...look) => look.join(),
);
