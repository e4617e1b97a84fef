/*
 * Gives both layouts the same props; `items` may be missing or null, and a placeholder is then
 * drawn.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { MenuItems } from '@plovista/ui/menu/menuNodes';

export type DrawerMenuProps = BlockViewProps<{ items?: MenuItems | null }>;
