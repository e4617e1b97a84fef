/*
 * Gives StoryPageList the page's block and a table of the sections it can draw; scrolling and
 * actions reach the sections from there.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StoryPageList } from '../StoryPageList';
import { FeaturedIn } from './FeaturedIn';
import { FitGuarantee } from './FitGuarantee';
import { MembershipBanner } from './MembershipBanner';
import { PersonalizedServiceCommunity } from './PersonalizedServiceCommunity';
import { PersonalizedServiceHeader } from './PersonalizedServiceHeader';
import { TravellingStylistBanner } from './TravellingStylistBanner';

/**
 * The shorthand keys are the components' own names, so renaming such a component renames its key
 * too. The two banners have keys written out, with a small first letter.
 */
const sections = {
  PersonalizedServiceHeader,
  PersonalizedServiceCommunity,
  FitGuarantee,
  membershipBanner: MembershipBanner,
  travellingStylistBanner: TravellingStylistBanner,
  FeaturedIn,
};

/** What the retailer does for a shopper, from the first visit until the garment fits. */
export const PersonalisedServicePage = (page: BlockViewProps) => (
  <StoryPageList page={page} sections={sections} />
);
