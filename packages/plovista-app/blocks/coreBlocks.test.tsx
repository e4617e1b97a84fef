/*
 * Draws whole pages through renderPage, with the real table of core blocks, and checks what
 * appears and what a tap sets off. The table is registered and the store synced once at load,
 * before a page is drawn. The heading and block helpers build the records. Where a test needs to
 * look inside, it registers a small view or a filter callback of its own, or moves a fake clock.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { syncBlockStore } from '@plovista/core/registries/blocks';
import { useAppState } from '@plovista/core/state/appState';
import type { BlockRecord } from '@plovista/core/types';
import { focusManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { photoGround } from '../images/Photo';
import { registerViews, renderPage } from '../testing/page';
import { registerCoreBlocks } from './coreBlocks';

registerCoreBlocks();
syncBlockStore();

const heading = (text: string): BlockRecord => ({
  name: 'plovista/heading',
  clientId: text,
  attributes: { text },
});
/**
 * The short name doubles as client id, which is why the banner is found below by the test id
 * 'plovista_banner-banner'. Two blocks of one kind on a page share an id.
 */
const block = (name: string, attributes: object, innerBlocks: BlockRecord[] = []): BlockRecord => ({
  name: `plovista/${name}`,
  clientId: name,
  attributes: { ...attributes },
  innerBlocks,
});

// The event listener, the analytics spy and the action all push a word into one array, so their
// order can be compared across three otherwise separate channels.
describe('a tap on a tile', () => {
  const order: string[] = [];
  const track = jest.spyOn(analytics, 'track').mockImplementation(() => void order.push('tracked'));
  onEvent('bannerClick', () => order.push('told'));
  const onAction = jest.fn(async () => void order.push('run'));
  // The array is emptied in place because the listener and the mocks hold a reference to this very
  // one.
  beforeEach(() => {
    order.length = 0;
    track.mockClear();
  });
  const tile = {
    image: { url: 'https://x/a.png', id: 'media-1' },
    thumbnail_meta: { width: 2, height: 1 },
    plovistaAction: { action: 'OPEN', title: 'Shirts' },
    __plovista_analytics: { blockLabel: 'Tile', resourceId: 'r1', resourceName: 'shirts' },
  };

  // The order depends on the kind of tile: a banner and an item of a strip send 'bannerClick'
  // before they are tracked, a slide is tracked first, and a grid item sends no such event. The
  // slide is a grid-item record, but the slider draws it as a picture of its carousel.
  test.each<[string, BlockRecord, string[]]>([
    ['a banner', block('banner', tile), ['told', 'tracked', 'run']],
    [
      'a grid item',
      block('grid', { __plovista_analytics: { blockLabel: 'Grid' } }, [
        block('grid-item', { ...tile, text: 'Shirts' }),
      ]),
      ['tracked', 'run'],
    ],
    [
      'an item of a strip',
      block('imagescroller', {}, [block('imagescroller-item', tile)]),
      ['told', 'tracked', 'run'],
    ],
    [
      'a slide',
      block('slider', {}, [{ ...block('grid-item', tile), id: 'slide-1' }]),
      ['tracked', 'told', 'run'],
    ],
  ])('%s is reported, then done', (_, page, expected) => {
    renderPage([page], { onAction });
    fireEvent.press(screen.getByLabelText('Shirts'));
    expect(order).toEqual(expected);
    // The second argument of track is the click itself. Only these fields are compared, so others
    // may be added without breaking the test.
    expect(track.mock.calls[0]?.[1]).toMatchObject({
      blockLabel: 'Tile',
      resourceId: 'r1',
      resourceUrl: 'https://x/a.png',
    });
  });

  // The empty array covers all three channels: no event, no tracking and no action.
  test('without an action nothing happens', () => {
    renderPage([block('banner', { image: 'https://x/a.png', thumbnail_meta: { width: 2, height: 1 } })], {
      onAction,
    });
    fireEvent.press(screen.getByTestId('plovista_banner-banner'));
    expect(order).toEqual([]);
  });
});

test('a banner has a ground until its picture is there, which may be see-through', () => {
  renderPage([block('banner', { image: 'https://x/a.png', thumbnail_meta: { width: 2, height: 1 } })]);
  // A function, so that each call reads the current props. A stored value would still hold the
  // style from before the load.
  const picture = () => screen.UNSAFE_getByType(Image).props;
  expect(picture().style).toContainEqual({ backgroundColor: photoGround });
  // The load is reported by hand, wrapped in act so that the new style is in place before the next
  // line looks at it.
  act(() => picture().onLoad?.({ source: { width: 2, height: 1 } } as never));
  expect(picture().style).not.toContainEqual({ backgroundColor: photoGround });
});

test('a section that can collapse has a button for that, also without a text of its own', () => {
  const attributes = {
    showTitle: true,
    title: 'Shirts',
    showViewMoreButton: true,
    expandable: true,
    expanded: false,
  };
  renderPage([block('grid', attributes, [block('grid-item', { text: 'Oxford' })]), heading('end')]);
  // Both buttons answer to 'Shirts', the title first. Pressing the second opens the section and
  // pressing the first closes it again. The fallback to screen.root satisfies the type, since a
  // destructured element may be undefined; a press on the root would then fail the expectation.
  const [title, button] = screen.getAllByRole('button', { name: 'Shirts' });
  fireEvent.press(button ?? screen.root);
  expect(screen.getByText('Oxford')).toBeTruthy();
  fireEvent.press(title ?? screen.root);
  expect(screen.queryByText('Oxford')).toBeNull();
});

test('a repeat item draws its blocks for each element, also of a list that came through a template', () => {
  // The heading's template is filled once for each element, with the element as blockItem. The
  // list itself arrives as a template string too, which has to resolve to an array and not to
  // text.
  const inner = [heading('{{blockItem.name}}')];
  renderPage([block('repeat-item', { data: '{{blockData.cloths}}' }, inner), heading('end')], {
    blockData: { cloths: [{ name: 'Linen' }, { name: 'Twill' }] },
  });
  expect(screen.getByText('Linen')).toBeTruthy();
  expect(screen.getByText('Twill')).toBeTruthy();
});

test('a scheduled block comes and goes with its window', () => {
  // The fake clock has to be in place before the page is drawn, so that the block reads this time
  // and sets its timers on it.
  jest.useFakeTimers({ now: Date.parse('2026-01-01T10:00:00Z') });
  const window = {
    startTime: '2026-01-01T09:00:00Z',
    endTime: '2026-01-01T10:00:05Z',
    refreshRequired: true,
  };
  // The second heading stands outside the window. It shows later that only the scheduled part went
  // away, not the page.
  renderPage([block('schedule-block', window, [heading('Open')]), heading('always')]);
  expect(screen.getByText('Open')).toBeTruthy();
  // Seven seconds lead from 10:00:00 to 10:00:07, two seconds past the end of the window.
  act(() => jest.advanceTimersByTime(7000));
  expect(screen.queryByText('Open')).toBeNull();
  expect(screen.getByText('always')).toBeTruthy();
  jest.useRealTimers();
});

test('a scheduled block that does not follow the clock looks at it when the shopper comes back', () => {
  jest.useFakeTimers({ now: Date.parse('2026-01-01T10:00:00Z') });
  const window = { startTime: '2026-01-01T09:00:00Z', endTime: '2026-01-02T09:00:00Z' };
  renderPage([block('schedule-block', window, [heading('Open')]), heading('always')]);
  expect(screen.getByText('Open')).toBeTruthy();
  // Focus is taken away first, so that giving it back is a change that listeners hear of.
  act(() => focusManager.setFocused(false));
  // This moves the clock without running timers. It lands 25 hours after the end of the window,
  // and only the return of focus can make the block notice.
  jest.setSystemTime(Date.parse('2026-01-03T10:00:00Z'));
  act(() => focusManager.setFocused(true));
  expect(screen.queryByText('Open')).toBeNull();
  jest.useRealTimers();
});

test('a slot shows what a plug-in supplies for its key', () => {
  // The slot with the key 'other' gets its undefined back and draws nothing, hence exactly one
  // match.
  addFilter('plovista-slot-blocks', 'test', (blocks, { key }) =>
    key === 'extra' ? [heading('From a plug-in')] : blocks,
  );
  renderPage([block('slot-block', { key: 'extra' }), block('slot-block', { key: 'other' }), heading('end')]);
  expect(screen.getAllByText('From a plug-in')).toHaveLength(1);
});

test('the block below the pages is switched without loading the tabs', () => {
  // Returns the id unchanged and serves only to record whether anything asked for a tab page.
  const chooseTabPage = jest.fn((id: string) => id);
  addFilter('home-tab-page-id', 'test', chooseTabPage);
  let isShown: unknown;
  // The view draws nothing; it copies the app state into a local variable on each render, so that
  // the test can read what the handler has set.
  registerViews({
    'test/below': () => {
      isShown = useAppState((state) => state.showCustomBottomBar);
      return null;
    },
  });
  renderPage([block('bottom-tabs-handler', { isVisible: true }), { name: 'test/below' }]);
  expect(isShown).toBe(true);
  expect(chooseTabPage).not.toHaveBeenCalled();
});

// The first case has both an error and an empty flag, and the error wins, with its markup removed.
// The last shows that a bare true as error, without the other flags, brings up no text.
test.each([
  [
    { error: { code: 1 }, errorText: 'It <b>broke</b>', empty: true, onErrorRetry: jest.fn() },
    ['It broke', 'RETRY'],
  ],
  [{ empty: true, emptyText: 'No items' }, ['No items']],
  [{ blank: true, message: 'Nothing chosen' }, ['Nothing chosen']],
  [{ empty: true, emptyText: 'No items', showEmptyView: false }, []],
  [{ error: true, errorText: 'Hidden' }, []],
])('the error block for %j shows %j', (attributes, texts) => {
  renderPage([block('error-block', attributes)]);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  // The pattern matches any text of at least one character, so this line demands a page without
  // text.
  if (texts.length === 0) expect(screen.queryByText(/./)).toBeNull();
});

test('a block that fails while drawing leaves its neighbours standing', () => {
  // React logs an error that a boundary catches; the mock keeps that expected noise out of the
  // test output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  registerViews({
    'test/broken': () => {
      throw new Error('no');
    },
  });
  renderPage([{ name: 'test/broken' }, heading('still here')]);
  expect(screen.getByText('still here')).toBeTruthy();
});
