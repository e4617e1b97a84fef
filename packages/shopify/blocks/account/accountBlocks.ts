import type { BlockView } from '@plovista/core/types';
import { UserPasswordUpdate } from './UserPasswordUpdate';
import { UserProfileUpdate } from './UserProfileUpdate';

/** What customers change of their account at the shop. */
export const accountBlocks: Record<string, BlockView> = {
  'shopify/user-password-update': UserPasswordUpdate,
  'shopify/user-profile-update': UserProfileUpdate,
};
