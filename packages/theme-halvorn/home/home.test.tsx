/*
 * Tests blocks by rendering them with `renderBlock`, and `titleOffset` by plain calls. Settings
 * are put in place before a block that reads them is rendered. What a press leads to is read from
 * two places: `dispatched` for actions given to the page, and the spy on `Linking` for links that
 * are opened. The film player is a mock whose status the tests set themselves.
 */
import { useTopBar } from '@plovista/app/header/useTopBar';
import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image, Linking, Text } from 'react-native';
import { setSettings } from '../settings';
import { AutoImageScroller } from './AutoImageScroller';
import { titleOffset } from './bannerTitle';
import { DetailsGrid } from './DetailsGrid';
import { Offers } from './Offers';
import { VideoWithButtons } from './VideoWithButtons';

/**
 * Holds the listener that the mocked player was given last, so that a test can send a status to
 * the component. The prefix "mock" is needed: Jest lifts `jest.mock` above the imports and refuses
 * a factory that refers to outside variables without it.
 */
let mockTellStatus: (event: { status: string }) => void;
jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({
    play: () => {},
    pause: () => {},
    addListener: (_: string, listener: typeof mockTellStatus) => {
      mockTellStatus = listener;
      return { remove: () => {} };
    },
  }),
  // Draws nothing, but reports a first frame once it is mounted. React is required in here because
  // the factory may not refer to the imports of the module.
  VideoView: ({ onFirstFrameRender }: { onFirstFrameRender: () => void }) => {
    const { useEffect } = jest.requireActual<typeof import('react')>('react');
    useEffect(onFirstFrameRender, []);
    return null;
  },
}));

const chat = 'https://chat.example';
/**
 * Resolves without opening anything, and records the urls for the film test.
 */
const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

describe('the offers above the pages', () => {
  it('take turns', () => {
    jest.useFakeTimers();
    setSettings({ homeOffers: [{ offer: 'One' }, { offer: 'Two' }] });
    renderBlock(Offers);
    // Each look is taken before the clock moves on: "One" at 0 ms, "Two" at 3000 and "One" again
    // at 6000, where turn 2 of 2 offers wraps around to the first.
    const seen = ['One', 'Two', 'One'].map((offer) => {
      const isThere = screen.queryByText(offer) !== null;
      act(() => jest.advanceTimersByTime(3000));
      return isThere;
    });
    // Comes before the expectation, so that a failure does not leave the fake clock to the tests
    // that follow.
    jest.useRealTimers();
    expect(seen).toEqual([true, true, true]);
  });

  it.each([
    ['stays where there are some', [{ offer: 'One' }], 'Bar'],
    ['goes where there are none', [], 'No bar'],
  ])('have a bar that %s', (_, homeOffers, expected) => {
    setSettings({ homeOffers });
    renderBlock(function Page() {
      const { isVisible, setTopBarVisibility } = useTopBar();
      return (
        <>
          <Text onPress={() => setTopBarVisibility(true)}>{isVisible ? 'Bar' : 'No bar'}</Text>
          <Offers />
        </>
      );
    });
    // The bar starts out hidden, and this press shows it. Without offers the effect in `Offers`
    // hides it again at once; with one offer it stays.
    fireEvent.press(screen.getByText('No bar'));
    expect(screen.getByText(expected)).toBeVisible();
  });
});

// On a phone 390 points wide, where a banner is 693 high.
test.each([
  ['above the window', -500, 844, 613],
  ['at its upper edge', 30, 844, 613],
  ['within', 200, 844, 469],
  ['at its lower edge', 654, 844, 20],
  ['within a low window, where the title would stand behind the tabs', 200, 640, 278],
])('the title of a banner %s follows it', (_, top, windowHeight, offset) => {
  // Within the window: the smaller of 693 and 844 - 138 = 706 is 693, and 693 - 200 - 24 = 469. In
  // the low window 640 - 138 = 502 is the smaller, which gives 278. At the lower edge 15 is raised
  // to 20, and the first two rows are cut to 693 - 80 = 613.
  expect(titleOffset(top, 693, windowHeight)).toBe(offset);
});

const open = (pageId: string) => ({ plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId } });

test('a film has the buttons that its page gives it, also after the page was loaded again', () => {
  setSettings({ contact_us_whatsapp_url: chat });
  const film = (attributes: object) => ({
    video: { url: 'https://shop.example/seam.mp4' },
    type: { type: 'option-1', attributes },
  });
  const { dispatched, show } = renderBlock(VideoWithButtons, {
    attributes: film({ button_text_2: 'Look', action_2: open('old') }),
  });
  // Only the second of the three buttons has a text, and those without one are not drawn.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  const later = film({
    button_text_2: 'Look',
    action_2: open('new'),
    button_text_3: 'Ask',
    action_3: { plovistaAction: { action: 'NO_ACTION' } },
  });
  // Changes the action but keeps the text "Look". A handler that held on to the first attributes
  // would still dispatch "old" below.
  show({ blocks: [{ name: 'test/block', clientId: 'block', attributes: later }] });
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(dispatched).toEqual([open('new').plovistaAction]);
  expect(opened.mock.calls).toEqual([[chat]]);
});

test('a film that has to wait for more of itself is covered by its picture', () => {
  const attributes = {
    video: { url: 'https://shop.example/seam.mp4' },
    thumbnail_image: { url: 'https://shop.example/seam.jpg' },
  };
  renderBlock(VideoWithButtons, { attributes });
  const isCovered = (status: string) => {
    act(() => mockTellStatus({ status }));
    return screen.UNSAFE_queryByType(Image) !== null;
  };
  // The order matters, as each status is sent to the same film: ready uncovers it, loading brings
  // the picture back, and ready again takes it away.
  expect(['readyToPlay', 'loading', 'readyToPlay'].map(isCovered)).toEqual([false, true, false]);
});

describe('on the page of a product', () => {
  const giftCard = { node: { id: 'card', productType: 'Gift Card' } };

  it('pictures pass by, and only those that lead somewhere can be pressed', () => {
    const image = { url: 'https://shop.example/logo.png', meta: { width: 429, height: 160 } };
    // One item leads to a page, one is told to do nothing and one has no action at all; just the
    // first may become a button.
    const items = [open('mills'), { plovistaAction: { action: 'NO_ACTION' } }, {}];
    const innerBlocks = items.map((item) => ({ name: 'test/item', attributes: { image, ...item } }));
    const { dispatched } = renderBlock(AutoImageScroller, { innerBlocks });
    const [first, ...others] = screen.getAllByRole('button');
    expect(others).toEqual([]);
    if (first) fireEvent.press(first);
    expect(dispatched).toEqual([open('mills').plovistaAction]);
  });

  it('a gift card shows no facts about garments', () => {
    const innerBlocks = [{ name: 'test/fact', attributes: { title: '9 days' } }];
    renderBlock(DetailsGrid, { innerBlocks });
    expect(screen.getByText('9 days')).toBeVisible();
    // The first rendering proves that the fact does show without a product. `screen` then stands
    // for this latest rendering, so the earlier text cannot be found by mistake.
    renderBlock(DetailsGrid, { innerBlocks, blockData: giftCard });
    expect(screen.queryByText('9 days')).toBeNull();
  });
});
