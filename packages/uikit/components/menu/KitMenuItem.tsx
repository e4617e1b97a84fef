import type { ComponentProps } from 'react';
import { ActionBar } from '../rows/ActionBar';

/** A row that leads on, right below the one before. */
export const KitMenuItem = ({ attributes, ...props }: ComponentProps<typeof ActionBar>) => (
  <ActionBar {...props} attributes={{ noMargin: true, ...attributes }} />
);
