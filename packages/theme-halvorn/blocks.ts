import type { BlockTable } from '@plovista/core/types';
import { assuranceBlocks } from './assurance/assuranceBlocks';
import { bagBlocks } from './bag/bagBlocks';
import { chromeBlocks } from './chrome/chromeBlocks';
import { collectionBlocks } from './collection/collectionBlocks';
import { contactBlocks } from './contact/contactBlocks';
import { dropBlocks } from './drops/dropBlocks';
import { formBlocks } from './forms/formBlocks';
import { homeBlocks } from './home/homeBlocks';
import { membershipBlocks } from './membership/membershipBlocks';
import { onboardingBlocks } from './onboarding/onboardingBlocks';
import { orderBlocks } from './orders/orderBlocks';
import { productBlocks } from './product/productBlocks';
import { cardBlocks } from './productCard/cardBlocks';
import { reviewBlocks } from './reviews/reviewBlocks';
import { rowBlocks } from './rows/rowBlocks';
import { sizeBlocks } from './sizes/sizeBlocks';
import { storeBlocks } from './stores/storeBlocks';
import { storyBlocks } from './stories/storyBlocks';
import { layoutBlocks } from './ui/layoutBlocks';
import { visitBlocks } from './visits/visitBlocks';

/** The theme's block types. They take the place of all others of the same name. */
export const blocks: BlockTable = {
  ...layoutBlocks,
  ...chromeBlocks,
  ...onboardingBlocks,
  ...formBlocks,
  ...sizeBlocks,
  ...bagBlocks,
  ...orderBlocks,
  ...membershipBlocks,
  ...productBlocks,
  ...cardBlocks,
  ...reviewBlocks,
  ...collectionBlocks,
  ...rowBlocks,
  ...dropBlocks,
  ...storeBlocks,
  ...visitBlocks,
  ...contactBlocks,
  ...homeBlocks,
  ...assuranceBlocks,
  ...storyBlocks,
};
