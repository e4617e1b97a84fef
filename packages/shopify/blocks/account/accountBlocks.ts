import type { BlockTable } from '@plovista/core/types';
import { UserPasswordUpdate } from './UserPasswordUpdate';
import { UserProfileUpdate } from './UserProfileUpdate';

/** What customers change of their account at the shop. */
export const accountBlocks: BlockTable = {
  'shopify/user-password-update': () => UserPasswordUpdate,
  'shopify/user-profile-update': () => UserProfileUpdate,
};
