import type { BlockTable } from '@plovista/core/types';
import { HvnOnboarding } from './HvnOnboarding';

/** What a shopper sees before the shop. The app has it before it knows its theme. */
export const onboardingBlocks: BlockTable = {
  'plovista/onboarding': () => HvnOnboarding,
};
