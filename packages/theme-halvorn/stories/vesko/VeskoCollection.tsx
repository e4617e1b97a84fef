import { shop } from '@plovista/platform/shop';
import { ShopTheStory } from '../ShopTheStory';
import type { StorySectionProps } from '../StoryPageList';
import { Headline } from '../texts';
import { veskoPage } from './veskoPage';

/** What he wore. */
export const VeskoCollection = (page: StorySectionProps) => (
  <ShopTheStory {...page} collectionId={veskoPage().collection?.[0] || shop.catalogue.celebrityLooks}>
    <Headline>Shop Vesko's Looks</Headline>
  </ShopTheStory>
);
