export { DrawerMenuList } from './DrawerMenuList';
export { KitBreadcrumb } from './KitBreadcrumb';
export { KitMenuItem } from './KitMenuItem';
export { KitSubMenu } from './KitSubMenu';
export { useMenuItems } from './useMenuItems';
