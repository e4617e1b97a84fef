import type { BlockTable } from '@plovista/core/types';
import { HvnProfileCard } from './HvnProfileCard';

/** The membership programme. */
export const membershipBlocks: BlockTable = {
  'plovista/profile-card-item': () => HvnProfileCard,
};
