import type { BlockTable } from '@plovista/core/types';
import { AccountDetails } from './AccountDetails';
import { DrawerHeader } from './DrawerHeader';
import { MyProfileEdit } from './MyProfileEdit';
import { ProfileCard } from './ProfileCard';

/** Who is logged in, and what they can change of it. */
export const accountBlocks: BlockTable = {
  'plovista/account_details': () => AccountDetails,
  'shopify/drawer-header': () => DrawerHeader,
  'shopify/my-profile-edit': () => MyProfileEdit,
  'shopify/profile-card-item': () => ProfileCard,
};
