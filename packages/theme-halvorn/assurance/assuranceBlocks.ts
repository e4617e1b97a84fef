import type { BlockTable } from '@plovista/core/types';
import { AlterationsPageDescription } from './AlterationsPageDescription';
import { AlterationsPageTitle } from './AlterationsPageTitle';
import { AppOffers } from './AppOffers';
import { FitGuarantee } from './FitGuarantee';
import { ShopWithConfidenceBanner } from './ShopWithConfidenceBanner';

/** What the retailer stands for when something does not fit, and what he offers. */
export const assuranceBlocks: BlockTable = {
  'halvorn/alterations-page-title': () => AlterationsPageTitle,
  'halvorn/alterations-page-description': () => AlterationsPageDescription,
  'halvorn/app-offers': () => AppOffers,
  'halvorn/fit-guarantee': () => FitGuarantee,
  'halvorn/shop-with-confidence-banner': () => ShopWithConfidenceBanner,
};
