import type { BlockViewProps } from '@plovista/app/types';
import { Badge, type BadgeProps } from '../../badge/Badge';

/** The badge as a block. */
export const BadgeBlock = ({
  attributes: { text, status, iconName },
}: Pick<BlockViewProps<Pick<BadgeProps, 'text' | 'status' | 'iconName'>>, 'attributes'>) => (
  <Badge text={text} status={status} iconName={iconName} />
);
