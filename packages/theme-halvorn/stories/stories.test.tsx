import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import type { PlovistaVideoProps } from '@plovista/app/ui/PlovistaVideo';
import { shop } from '@plovista/platform/shop';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setSettings } from '../settings';
import { AboutThreadCount } from './gentlemansCut/AboutThreadCount';
import { ExploreGentlemanCut } from './gentlemansCut/ExploreGentlemanCut';
import { LuxuryCollection } from './gentlemansCut/LuxuryCollection';
import { WhatsInWeave } from './gentlemansCut/WhatsInWeave';
import { Vesko } from './vesko/Vesko';

/**
 * The sources that play now, shared by all players. The name has to begin with "mock" for the
 * lifted factory below to use it; it is read only when a player renders, after this line has run.
 */
const mockPlaying = new Set<string | undefined>();
jest.mock('@plovista/app/ui/PlovistaVideo', () => ({
  PlovistaVideo({ source, paused }: PlovistaVideoProps) {
    if (paused) mockPlaying.delete(source);
    else mockPlaying.add(source);
    return null;
  },
}));

interface ListAttributes {
  customDataSource: { attributes: { params: { collectionId?: string } } };
}

// Registered under the name by which the stories ask for a product list, so the tests can read
// from the screen which collection was asked for.
beforeAll(() => {
  const List = ({ attributes: { customDataSource } }: BlockViewProps<ListAttributes>) => (
    <Text>{`Products of ${customDataSource.attributes.params.collectionId}`}</Text>
  );
  registerViews({ 'plovista/shopify-product-list': List });
});

const ownLooks = 'gid://shopify/Collection/1';
const openOwnLooks = { action: 'OPEN_COLLECTION', collectionId: ownLooks };

// Of a list of collections the first counts: 'another' is never expected. Without settings the
// shop's own catalogue supplies the collection.
test.each([
  ['the celebrity', Vesko, { vesko_page_data: [{ collection: [ownLooks] }] }, ownLooks],
  ['the celebrity, without a collection', Vesko, {}, shop.catalogue.celebrityLooks],
  ['the finest shirts', ExploreGentlemanCut, { explore_gentleman_cut: [ownLooks, 'another'] }, ownLooks],
])('the story of %s ends with garments, and the way to more of them', (_, Story, settings, collectionId) => {
  setSettings(settings);
  const { dispatched } = renderBlock(Story);
  // The same collection must turn up twice, in the list of garments and in the action of the
  // button.
  screen.getByText(`Products of ${collectionId}`);
  fireEvent.press(screen.getByText('VIEW ALL'));
  expect(dispatched).toEqual([{ action: 'OPEN_COLLECTION', collectionId }]);
});

test('a collection is shown with the title and the button that its editor wants', () => {
  const attributes = { title: 'Two-ply', showViewAllButton: true, plovistaAction: openOwnLooks };
  const { dispatched } = renderBlock(LuxuryCollection, { attributes });
  // The words shown are 'Shop Collection', not the 'Two-ply' that was passed.
  screen.getByText('Shop Collection');
  fireEvent.press(screen.getByText('VIEW ALL'));
  expect(dispatched).toEqual([openOwnLooks]);

  renderBlock(LuxuryCollection, { attributes: { plovistaAction: openOwnLooks } });
  screen.getByText(`Products of ${ownLooks}`);
  expect(screen.queryByText(/Shop Collection|VIEW ALL/)).toBeNull();
});

test('in a list of blocks, the films of those in view play', () => {
  // The second address has its ending in capitals and a query behind it, and must still be taken
  // for a film.
  setSettings({
    gentleman_cut_thread_video: { url: 'thread.mp4' },
    gentleman_cut_weaves_image_video: { url: 'weave.MP4?v=1' },
  });
  registerViews({ 'test/thread': AboutThreadCount, 'test/weave': WhatsInWeave });
  const blocks = ['thread', 'weave'].map((clientId) => ({ name: `test/${clientId}`, clientId }));
  renderPage(blocks);
  // Tells the page's list which blocks are in view, then copies the set, so a later call can't
  // change an earlier answer. The blocks are given as items, without an index.
  const playingAt = (...inView: number[]) => {
    fireEvent(screen.getByText('What’s In A Weave?'), 'viewableItemsChanged', {
      viewableItems: inView.map((index) => ({ item: blocks[index] })),
    });
    return [...mockPlaying].sort();
  };
  // The calls run from left to right on one page, and each starts from what the last one left. The
  // final step therefore shows that the first film stops when its block leaves the view.
  expect([playingAt(), playingAt(0), playingAt(0, 1), playingAt(1)]).toEqual([
    [],
    ['thread.mp4'],
    ['thread.mp4', 'weave.MP4?v=1'],
    ['weave.MP4?v=1'],
  ]);
});
