/*
 * Reads a collection id from the settings and hands it, with the block's other props and a
 * headline, to `ShopTheStory`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { settings } from '../../settings';
import { ShopTheStory } from '../ShopTheStory';
import { Headline, Muted } from '../texts';

/** The first shirts of the collection. */
export function ExploreGentlemanCut({
  attributes,
  ...page
}: BlockViewProps<{ plovistaAction?: ActionRecord }>) {
  const { explore_gentleman_cut: collections } = settings;
  // Only the first entry counts, as text: [123, 456] gives '123'. Anything but a filled array
  // gives an empty string.
  const [collectionId = ''] = Array.isArray(collections) ? collections.map(String) : [];
  return (
    <ShopTheStory {...page} collectionId={collectionId} title={attributes.plovistaAction?.title}>
      <Headline>
        {'Explore\n'}
        <Muted>The Gentleman’s Cut</Muted>
      </Headline>
    </ShopTheStory>
  );
}
