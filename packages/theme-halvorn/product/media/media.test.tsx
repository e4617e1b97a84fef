/*
 * Covers the slides' list, the product page's pictures, the quick view, the arrows and the
 * measuring of the pictures' reach. One sample shirt and one canned answer to the similar products
 * query feed the rendered blocks. The arrows' test is a single story told in order: the swipe
 * store and the guard against quick taps both outlive a page, so each step builds on the one
 * before.
 */
import { ViewableItemContext } from '@plovista/app/page/listContexts';
import { AnimatedValueProvider } from '@plovista/app/page/scrollValue';
import { createSwipeNavigationStore, SwipeNavigationProvider } from '@plovista/app/swipe/swipeStore';
import { renderOnPage } from '@plovista/app/testing/onPage';
import { renderBlock } from '@plovista/app/testing/page';
import type { BlockView } from '@plovista/core/types';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { View } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { GUARD_TIME } from '../../ui/GuardedTouchable';
import { HvnProductImages } from './HvnProductImages';
import { mediaClientId } from './mediaClientId';
import { listSlides } from './mediaSlides';
import { ProductSwipeArrows } from './ProductSwipeArrows';
import { useTellReach } from './picturesReach';
import { QuickViewMediaSwiper } from './QuickViewMediaSwiper';

// The chip and the arrows import this same module, so their reports can be read from the mock.
jest.mock('../../analytics/GoogleAnalytics', () => ({ GoogleAnalytics: jest.fn() }));

const file = (name: string) => `https://files.example/${name}.jpg?v=1`;
const collection = { type: 'collection_reference', reference: { id: 'gid://shopify/Collection/5' } };
// The collection comes second on purpose of the check: a chip that took the first field would open
// the wrong thing.
answerMethods({
  gqlQuery: () => ({ data: { data: { metaobject: { fields: [{ type: 'single_line' }, collection] } } } }),
});

const picture = (name: string) => ({
  node: { mediaContentType: 'IMAGE', image: { originalSrc: file(name) } },
});
/**
 * Media and images differ in order, and the red picture is missing from the images, so a slide's
 * place cannot pass for its place in the gallery.
 */
const shirt = {
  node: {
    id: 'gid://shopify/Product/1',
    title: 'Linen shirt',
    images: { edges: ['front', 'back'].map((name) => ({ node: { src: file(name), width: 4, height: 5 } })) },
    media: { edges: [picture('back'), picture('front'), picture('in_red')] },
    custom_looking_for_more: { value: 'gid://shopify/Metaobject/9' },
    custom_colour: { value: '["Sand", "Ecru"]' },
  },
};

test('each picture comes in the size of its slide, and knows its place in the full-screen gallery', () => {
  const film = {
    node: {
      mediaContentType: 'VIDEO',
      sources: [{ url: 'a.mp4' }, { url: 'b.m3u8' }],
      previewImage: { thumbnail: 'a' },
    },
  };
  // The first address already has a size mark. The slide's own must replace it, not follow it:
  // front_x500 becomes front_x.
  const imageList = [{ uri: file('front_x500') }, { uri: file('back'), altText: 'From behind' }];
  // The film takes the first of its sources. The red picture is not in the list, so it gets -1 and
  // no label; toEqual passes over the undefined one.
  expect(listSlides([film, picture('back'), picture('in_red')], imageList)).toEqual([
    { film: { source: 'a.mp4', poster: 'a' }, imageIndex: -1 },
    { uri: file('back_x'), imageIndex: 1, label: 'From behind' },
    { uri: file('in_red_x'), imageIndex: -1 },
  ]);
  // Without media the images themselves become the slides, in their own order.
  expect(listSlides([], imageList).map(({ uri }) => uri)).toEqual([file('front_x'), file('back_x')]);
});

test('a picture opens full-screen, and the chip leads to similar products; the quick view has only the chip', async () => {
  const { dispatched, unmount } = renderBlock(HvnProductImages, { blockData: shirt });
  fireEvent.press(await screen.findByRole('button', { name: 'Linen shirt, 2 / 3' }));
  // The second slide is the front, which comes first among the images, hence 0 and not 1.
  expect(dispatched).toMatchObject([{ action: 'OPEN_PRODUCT_IMAGE', params: { indexImage: 0 } }]);
  fireEvent.press(await screen.findByText('VIEW SIMILAR'));
  expect(dispatched.at(-1)).toEqual({
    action: 'OPEN_INAPP_PAGE',
    pageId: 'similarProducts',
    params: { collection },
  });
  // Of the two colours in the metafield the first is reported.
  expect(GoogleAnalytics).toHaveBeenLastCalledWith('image_cta_click', {
    colour_name: 'Sand',
    cta_text: 'View Similar',
    product_name: 'Linen shirt',
  });
  unmount();

  renderBlock(QuickViewMediaSwiper as BlockView, { blockData: shirt });
  expect(await screen.findByText('VIEW SIMILAR')).toBeTruthy();
  // The chip is the one button left, which shows that the pictures here take no taps.
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('arrows lead to the neighbours in the list, one step at a time, while the pictures are in view', async () => {
  // Holds the clock still, so that two taps fall within the guard time however slowly the test
  // runs.
  jest.useFakeTimers();
  // Made once and handed to each page rendered below, so the index survives an unmount as it does
  // between neighbours.
  const createStore = createSwipeNavigationStore({ initialItemLoading: false, currentIndex: 0 });
  const swipe = createStore();
  swipe.getState().setLength(3);
  let inView = [{ item: { clientId: mediaClientId } }];
  // With an empty page state the pictures' reach is not yet told, which counts as reaching the
  // middle, so the arrows may show.
  const openNext = (pageState = {}) =>
    renderOnPage(
      <SwipeNavigationProvider createStore={() => swipe}>
        <ViewableItemContext value={inView as never}>
          <ProductSwipeArrows attributes={{ blockItem: shirt }} />
        </ViewableItemContext>
      </SwipeNavigationProvider>,
      { pageState },
    );
  const arrows = () => screen.queryAllByRole('button').map((arrow) => arrow.props.accessibilityLabel);
  const { unmount } = openNext();
  expect(arrows()).toEqual(['Next product']);
  expect(swipe.getState().swipeStatus).toBe(false);

  fireEvent.press(screen.getByRole('button', { name: 'Next product' }));
  unmount();
  // The next product's page has arrows of its own.
  const next = openNext();
  // The clock has not moved since the first tap. The guard is shared by the pages, so this tap is
  // dropped and the index stays at 1.
  fireEvent.press(screen.getByRole('button', { name: 'Next product' }));
  expect(swipe.getState().currentIndex).toBe(1);
  expect(arrows()).toEqual(['Previous product', 'Next product']);
  // Once the guard time is over the same tap counts: the index goes to 2, the last of three, and
  // the way onward disappears.
  act(() => void jest.advanceTimersByTime(GUARD_TIME));
  fireEvent.press(screen.getByRole('button', { name: 'Next product' }));
  expect(arrows()).toEqual(['Previous product']);
  next.unmount();

  // What stands below the pictures comes under the arrows while the last of them is still in sight.
  const below = openNext({ picturesReachMiddle: false });
  expect(arrows()).toEqual([]);
  below.unmount();

  // No swipe provider stands around it, as when a product is opened by itself.
  const alone = renderOnPage(<ProductSwipeArrows attributes={{ blockItem: shirt }} />);
  expect(arrows()).toEqual([]);
  alone.unmount();

  // openNext reads this variable when it renders, so the next page finds nothing in view.
  inView = [];
  openNext();
  expect(arrows()).toEqual([]);
});

test('pictures that were scrolled away before they are known to be in view reach no middle', () => {
  // A top of -500 and a length of 500 put the lower edge at 0, above the middle of any screen.
  const scrolledAway: Pick<View, 'measureInWindow'> = {
    measureInWindow: (tell) => tell(0, -500, 390, 500),
  };
  const Pictures = () => {
    useTellReach({ current: scrolledAway as View }, true);
    return null;
  };
  // No scroll is sent, so the false can come only from the measuring done as soon as the pictures
  // are in view.
  const { page } = renderOnPage(<Pictures />, { wrapper: AnimatedValueProvider });
  expect(page().picturesReachMiddle).toBe(false);
});
